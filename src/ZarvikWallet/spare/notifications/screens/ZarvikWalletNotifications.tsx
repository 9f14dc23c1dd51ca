import { FlatList, Pressable, RefreshControl, StyleSheet, View } from 'react-native';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { SomethingWentWrong } from '@/common/presets/classic/SomethingWentWrong';
import { NoData, Separator } from '@/common/presets/wallet/status';
import { useOlderWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR, FONT } from '@/common/theme/standard';
import { GET_NOTIFICATIONS_BY_CLASSIFICATION } from '@/graphql/main/spare/messages';
import { useQuery } from '@/graphql/useRequest';
import { useAppSelector } from '@/store';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';

export function ZarvikWalletNotifications() {
  const userId = useAppSelector((state) => state.session.user.id);
  const { data, loading, error, refetch } = useQuery(GET_NOTIFICATIONS_BY_CLASSIFICATION, {
    variables: { input: { userId, classification: 'zarvikwallet' } },
  });
  useOlderWalletHeader('Notifications');

  if (error) return <SomethingWentWrong />;
  if (!data) return <LoadingIndicator isLoading isFlex size="small" color={COLOR.YELLOW} />;
  return (
    <CheckIdleState>
      <Separator />
      <FlatList
        style={styles.page}
        contentContainerStyle={styles.content}
        data={data.getNotificationsByClassification}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <Pressable style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
            <View style={styles.badge}>
              <VectorIcon iconSet={ICON_SET.Ionicon} name="mail" size={12} color={COLOR.WHITE} />
            </View>
            <View style={styles.texts}>
              <Text numberOfLines={1} style={styles.title}>
                {item.title}
              </Text>
              <Text style={styles.body}>{item.body}</Text>
            </View>
          </Pressable>
        )}
        ListEmptyComponent={
          <NoData type="notification" title="No Notifications" label="We’ll notify you when something arrives." />
        }
        refreshControl={
          <RefreshControl refreshing={loading} onRefresh={refetch} colors={[COLOR.YELLOW]} tintColor={COLOR.YELLOW} />
        }
      />
    </CheckIdleState>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR.WHITE },
  content: { flexGrow: 1 },
  row: {
    minHeight: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: COLOR.LIGHT,
  },
  pressed: { backgroundColor: COLOR.TRANSPARENT_YELLOW },
  badge: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.ORANGE,
  },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: FONT.SEMI_BOLD },
  body: { lineHeight: 18, color: COLOR.DARK },
});

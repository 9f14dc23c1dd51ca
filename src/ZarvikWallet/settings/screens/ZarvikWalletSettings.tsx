import { StackActions } from '@react-navigation/native';
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { Separator } from '@/common/presets/wallet/status';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { GET_APP_SERVICE_LOGS } from '@/graphql/wallet/settings';
import { useAppSelector } from '@/store';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';
import { settingsMenu } from '../model/settingsMenu';

export function ZarvikWalletSettings() {
  const navigation = useAppNavigation();
  const account = useAppSelector((state) => state.zarvikWallet);
  const { data } = useQuery(GET_APP_SERVICE_LOGS, { client: ZARVIK_WALLET_GRAPHQL_CLIENT });
  useWalletHeader({ title: 'Settings' });
  const menu = settingsMenu({
    account,
    logs: data?.getAppServiceLogs ?? [],
    routeNames: navigation.getState().routeNames,
  });

  return (
    <CheckIdleState>
      <ScrollView style={styles.page} showsVerticalScrollIndicator={false}>
        {menu.map(({ title, rows }, index) => (
          <Fragment key={title}>
            {index > 0 && <Separator />}
            <Text accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
            {rows.map(({ label, route, params }) => (
              <ThrottledOpacity
                key={label}
                delay={500}
                accessibilityLabel={label}
                onPress={() => navigation.dispatch(StackActions.push(route, params))}
                style={styles.row}
              >
                <Text style={styles.label}>{label}</Text>
                <VectorIcon iconSet={ICON_SET.FontAwesome5} name="chevron-right" size={12} color={COLOR.ORANGE} />
              </ThrottledOpacity>
            ))}
          </Fragment>
        ))}
      </ScrollView>
    </CheckIdleState>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR.WHITE },
  title: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L, padding: 16, paddingBottom: 8 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: COLOR.LIGHT,
  },
  label: { flex: 1, fontSize: 14 },
});

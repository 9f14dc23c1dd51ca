import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useParams } from '@/common/navigation/hooks';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { COLOR, FONT_SIZE, SIZE } from '@/common/theme/standard';
import { openUrl } from '@/platform/links';
import { AnnouncementLines } from '../components/AnnouncementLines';
import { findWebLinks } from '../model/webLinks';

export function ZarvikSelectedAnnouncement() {
  useClassicHeader('Announcement');
  const { announcement } = useParams<'ZarvikSelectedAnnouncement'>();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.card}>
        <Image source={{ uri: announcement.image ?? undefined }} style={styles.picture} aria-hidden />
        <View style={styles.texts}>
          <AnnouncementLines announcement={announcement} />
          <Text style={styles.body}>
            {findWebLinks(announcement.body).map(({ text, url }, index) =>
              url ? (
                <Text key={index} style={styles.link} accessibilityRole="link" onPress={() => openUrl(url)}>
                  {text}
                </Text>
              ) : (
                text
              ),
            )}
          </Text>
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR.WHITE },
  content: { padding: SIZE.MARGIN },
  card: { borderWidth: 1, borderColor: '#ECECEC', borderRadius: 12, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 1, backgroundColor: COLOR.LIGHT },
  texts: { padding: SIZE.MARGIN, gap: 10 },
  body: { fontSize: FONT_SIZE.L, lineHeight: 22, marginTop: 6 },
  link: { color: COLOR.ORANGE, textDecorationLine: 'underline' },
});

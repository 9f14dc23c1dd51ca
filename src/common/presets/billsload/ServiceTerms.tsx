import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import type { TermsSection } from '@/common/terms/serviceTerms';
import { moderateScale } from '@/common/theme/scale';
import { COLOR, FONT } from '@/common/theme/standard';

/** The terms and conditions of a service. `details` contains their sections in order. */
export function ServiceTerms({ details }: { details: Record<string, TermsSection> }) {
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      {Object.entries(details).map(([name, section]) => (
        <Section key={name} {...section} />
      ))}
    </ScrollView>
  );
}

function Section({ title, content, listContent = [] }: TermsSection) {
  return (
    <View style={styles.section}>
      {title ? (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {content ? <Text style={styles.paragraph}>{content}</Text> : null}
      {listContent.map((entry, index) => (
        <View key={index} style={styles.entry}>
          {entry.title || entry.content ? (
            <Text style={styles.paragraph}>
              {entry.title && <Text style={styles.bold}>{entry.title}</Text>}
              {entry.content && <Text style={entry.isContentBold && styles.bold}>{entry.content}</Text>}
            </Text>
          ) : null}
          {entry.subContent?.map((part, partIndex) => (
            <View key={partIndex} style={styles.part}>
              <Text style={[styles.paragraph, part.isSubContentTitleBold && styles.bold]}>{part.title} </Text>
              <Text style={[styles.paragraph, styles.partText]}>{part.content}</Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR.WHITE },
  content: { padding: moderateScale(16) },
  section: { width: '100%', marginBottom: moderateScale(20) },
  title: { fontFamily: FONT.BOLD, marginBottom: 8 },
  paragraph: { textAlign: 'justify', lineHeight: 19 },
  bold: { fontFamily: FONT.BOLD },
  entry: { gap: 8, marginBottom: moderateScale(10) },
  part: { flexDirection: 'row', marginLeft: moderateScale(20) },
  partText: { flex: 1 },
});

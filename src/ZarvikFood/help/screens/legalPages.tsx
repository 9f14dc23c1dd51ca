import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { FONT } from '@/common/theme/standard';
import { HelpPage } from '../components/HelpPage';
import { PrivacyPolicy } from '../model/privacyPolicy';
import type { LegalSection } from '../model/section';
import { SamplePolicy, TermsAndConditions } from '../model/terms';

export function ZarvikFoodTermsAndConditions() {
  return <LegalPage title="Terms And Conditions" introduction={SamplePolicy} sections={TermsAndConditions} />;
}

export function ZarvikFoodPrivacyPolicy() {
  return <LegalPage title="Privacy Policy" sections={PrivacyPolicy} />;
}

interface LegalPageProps {
  title: string;
  introduction?: string;
  sections: Record<string, LegalSection>;
}

function LegalPage({ title, introduction, sections }: LegalPageProps) {
  return (
    <HelpPage title={title}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        {introduction && <Text style={[styles.text, styles.justified]}>{introduction}</Text>}
        {Object.entries(sections).map(([key, section]) => (
          <Section key={key} section={section} />
        ))}
      </ScrollView>
    </HelpPage>
  );
}

function Section({ section }: { section: LegalSection }) {
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.title}>
        {section.title}
      </Text>
      {(section.multiContent ?? [section]).map(({ content, listContent }) => (
        <View key={content} style={styles.section}>
          <Text style={styles.text}>{content}</Text>
          {listContent?.map((bullet) => (
            <Text key={bullet.content} style={[styles.text, styles.bullet]}>{`● ${bullet.content}`}</Text>
          ))}
        </View>
      ))}
      {section.extentedContent && <Text style={styles.text}>{section.extentedContent}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 26, paddingHorizontal: 18, paddingBottom: 20 },
  section: { gap: 10 },
  title: { fontFamily: FONT.BOLD },
  text: { lineHeight: 19 },
  justified: { textAlign: 'justify' },
  bullet: { marginLeft: 14 },
});

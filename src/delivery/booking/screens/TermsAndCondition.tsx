import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { FONT } from '@/common/theme/standard';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { Link, Page } from '@/delivery/components/Page';
import { SUPPORT_EMAIL } from '@/environment';
import { openUrl } from '@/platform/links';
import { GENERAL_TERMS, type TermsBlock } from '../model/generalTerms';

export function TermsAndCondition() {
  useClassicHeader('Terms And Condition');
  return (
    <Page>
      <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
        {Object.entries(GENERAL_TERMS).map(([heading, blocks]) => (
          <Fragment key={heading}>
            <Heading text={heading} />
            {blocks.map((block, index) => (
              <Block key={index} block={block} />
            ))}
          </Fragment>
        ))}
        <Heading text="CONTACT US" />
        <Text style={styles.text}>
          If you have questions about these terms or about your Personal Data, please write to{' '}
          <Link onPress={() => openUrl(`mailto:${SUPPORT_EMAIL}`)} style={styles.mail}>
            {SUPPORT_EMAIL}
          </Link>
        </Text>
      </ScrollView>
    </Page>
  );
}

function Heading({ text }: { text: string }) {
  return (
    <Text accessibilityRole="header" style={styles.bold}>
      {text}
    </Text>
  );
}

function Block({ block }: { block: TermsBlock }) {
  if (typeof block === 'string') return <Text style={styles.text}>{block}</Text>;
  if ('term' in block) {
    return (
      <Text style={styles.text}>
        <Text style={styles.bold}>{block.term}</Text> {block.definition}
      </Text>
    );
  }
  return (
    <View style={styles.items}>
      {block.items.map((item) => (
        <Text key={item} style={styles.text}>
          {item}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: 24, paddingHorizontal: 16, gap: 24 },
  bold: { fontFamily: FONT.BOLD },
  text: { lineHeight: 19, textAlign: 'justify' },
  items: { marginLeft: 24 },
  mail: { color: SUPER_APP_THEME.COLOR.BLUE },
});

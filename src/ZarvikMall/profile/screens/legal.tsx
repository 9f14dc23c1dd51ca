import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { MallIconSet } from '@/ZarvikMall/components/icons';
import { useMallHeader } from '@/ZarvikMall/hooks/useMallHeader';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import type { LegalBlock, LegalText } from '../model/legalText';
import { PRIVACY_TEXT } from '../model/privacyText';
import { TERMS_TEXT } from '../model/termsText';

export function ZarvikMallSecurity() {
  return <LegalPage title="Security and Privacy" text={PRIVACY_TEXT} />;
}

export function ZarvikMallTermsAndConditions() {
  return <LegalPage title="Terms and Conditions" text={TERMS_TEXT} />;
}

function LegalPage({ title, text }: { title: string; text: LegalText }) {
  useMallHeader(title);
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.page}>
      {Object.entries(text).map(([heading, blocks]) => (
        <Fragment key={heading}>
          <Text accessibilityRole="header" style={styles.heading}>
            {heading}
          </Text>
          {blocks.map((block, index) => (
            <Block key={index} block={block} />
          ))}
        </Fragment>
      ))}
    </ScrollView>
  );
}

function Block({ block }: { block: LegalBlock }) {
  if (Array.isArray(block)) return <Text style={[styles.text, styles.body]}>{block.join('\n\n')}</Text>;
  if ('lettered' in block) return <Text style={[styles.text, styles.list]}>{block.lettered.join('\n\n')}</Text>;
  return block.bullets.map((label) => (
    <View key={label} style={styles.bullet}>
      <MallIconSet.EIcon name="dot-single" size={40} />
      <Text style={[styles.text, styles.label]}>{label}</Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
  page: { paddingHorizontal: 16, paddingBottom: 32 },
  heading: { marginTop: 22, fontSize: 16, fontWeight: '700' },
  text: { fontSize: 14, lineHeight: 20, letterSpacing: 0.5 },
  body: { marginTop: 10, textAlign: 'justify' },
  list: { marginHorizontal: 15, marginTop: 20, marginBottom: 10, textAlign: 'justify' },
  bullet: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1 },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/common/kit/Page';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { TitleBar } from '@/ZarvikFood/components/TitleBar';
import { FOOD_COLOR } from '@/ZarvikFood/theme';

/** A page with one card. The title is in the header and on the card. */
export function HelpPage({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Page>
      <TitleBar title={title} />
      <View style={styles.card}>
        <FoodText mode="bold" fontSize={17} color={FOOD_COLOR.brand} style={styles.title}>
          {title}
        </FoodText>
        {children}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    margin: 14,
    borderRadius: 12,
    backgroundColor: FOOD_COLOR.white,
    boxShadow: '0 1px 6px rgba(0,0,0,0.14)',
  },
  title: { textAlign: 'center', paddingTop: 18, paddingBottom: 12 },
});

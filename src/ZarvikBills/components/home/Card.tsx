import { StyleSheet } from 'react-native';
import { SeeAllCard, type SeeAllCardProps } from '@/common/kit/SeeAllCard';
import { CARD_MARGIN } from '@/common/presets/billsload/kit';

export const Card = (card: SeeAllCardProps) => <SeeAllCard delay={0} style={styles.card} {...card} />;

const styles = StyleSheet.create({ card: { marginTop: 16, marginHorizontal: CARD_MARGIN } });

import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { Shimmer } from '@/common/kit/Shimmer';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { Fill, Icon, PictureIcon, Row, Small } from '@/ZarvikFood/components/primitives';
import { FOOD_COLOR } from '@/ZarvikFood/theme';

interface CartIconTextProps {
  source: ImageSourcePropType;
  /** If it is missing, a placeholder shows. */
  title?: string;
  text?: string;
  landmark?: string;
  name?: string;
  contactNumber?: string;
  onPress?: () => void;
}

export function CartIconText({ source, title, text, landmark, name, contactNumber, onPress }: CartIconTextProps) {
  return (
    <Row gap={10} onPress={onPress} style={styles.row}>
      <PictureIcon source={source} />
      {title ? (
        <Fill>
          <FoodText mode="semibold">{title}</FoodText>
          {text ? <Small>{text}</Small> : null}
          {landmark ? <Small color={FOOD_COLOR.gray}>{landmark}</Small> : null}
          {name ? <Small>{name}</Small> : null}
          {contactNumber ? <Small>{contactNumber}</Small> : null}
        </Fill>
      ) : (
        <Fill>
          <Shimmer width={160} height={15} />
          <Shimmer height={13} />
        </Fill>
      )}
      {onPress && <Icon name="chevron-forward" size={18} />}
    </Row>
  );
}

const styles = StyleSheet.create({ row: { alignItems: 'flex-start' } });

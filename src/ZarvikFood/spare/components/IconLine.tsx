import { FoodText } from '@/ZarvikFood/components/FoodText';
import { PictureIcon, Row, sharedStyles } from '@/ZarvikFood/components/primitives';
import { FoodImages } from '@/ZarvikFood/images';

interface IconLineProps {
  icon: keyof typeof FoodImages;
  text?: string | null;
  lines?: number;
  color?: string;
}

/** A line of the older screens, such as an address, a name, a number or a time. */
export function IconLine({ icon, text, lines = 2, color }: IconLineProps) {
  return (
    <Row>
      <PictureIcon source={FoodImages[icon]} size={15} />
      <FoodText color={color} style={sharedStyles.shrink} textProps={{ numberOfLines: lines }}>
        {text}
      </FoodText>
    </Row>
  );
}

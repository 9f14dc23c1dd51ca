import { useState } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { FieldFrame } from '@/common/kit/fields/FieldFrame';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT_SIZE } from '@/common/theme/standard';
import { OTHERS } from '@/delivery/booking/model/entryRules';
import { Icon } from '@/delivery/components/Icon';
import { optionFrame } from './OptionBox';

const PICTURES: Record<string, ImageSourcePropType> = {
  Document: require('../assets/Document.png'),
  Food: require('../assets/Food.png'),
  Clothing: require('../assets/Clothing.png'),
  Large: require('../assets/Large.png'),
};
const NAMES = Object.keys(PICTURES);

interface ItemDescriptionProps {
  /** The item in the parent's form. Empty if there is none yet. */
  initialData: string;
  onSelect: (item: string) => void;
  scrollToEnd: () => void;
}

export function ItemDescription({ initialData, onSelect, scrollToEnd }: ItemDescriptionProps) {
  const [chosenName, setChosenName] = useState(
    initialData === '' || NAMES.includes(initialData) ? initialData : OTHERS,
  );
  const side = (useWindowDimensions().width - 120) / 5;

  function choose(name: string) {
    setChosenName(name);
    onSelect(name === OTHERS ? '' : name);
    scrollToEnd();
  }

  return (
    <FieldFrame label="Item Description">
      <View style={styles.tiles}>
        {[...NAMES, OTHERS].map((name) => (
          <Pressable
            key={name}
            accessibilityRole="radio"
            aria-checked={name === chosenName}
            onPress={() => choose(name)}
            style={styles.tile}
          >
            <View style={[optionFrame(name === chosenName), { width: side, height: side }]}>
              {PICTURES[name] ? (
                <Image source={PICTURES[name]} style={styles.picture} aria-hidden />
              ) : (
                <Icon name="ellipsis-h" />
              )}
            </View>
            <Text style={[styles.name, name !== chosenName && styles.unselected]}>{name}</Text>
          </Pressable>
        ))}
      </View>
      {chosenName === OTHERS && (
        <CustomTextInput placeholder="Please describe your item" value={initialData} onChangeText={onSelect} />
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  tile: { alignItems: 'center', gap: 4 },
  picture: { width: '70%', height: '70%' },
  name: { fontSize: FONT_SIZE.S },
  unselected: { color: COLOR.GRAY },
});

import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { Layer } from '../Layer';
import { StatusView } from '../StatusView';
import { Text } from '../Text';
import { ICON_SET, VectorIcon } from '../VectorIcon';
import type { FieldFrameProps } from './FieldFrame';
import { PickerField } from './PickerField';

const { COLOR, FONT_SIZE } = SUPER_APP_THEME;

interface Entry {
  id: string;
  description: string;
}

interface CustomSelectionListProps<Item extends Entry> extends FieldFrameProps {
  data?: readonly Item[];
  selectedValue?: string;
  placeholder?: string;
  onSelectedValue: (choice: { item: Item; index: number }) => void;
}

/** A field that is filled from a list. */
export function CustomSelectionList<Item extends Entry>({
  data = [],
  selectedValue = '',
  onSelectedValue,
  ...field
}: CustomSelectionListProps<Item>) {
  const [open, setOpen] = useState(false);
  const chevron = <VectorIcon iconSet={ICON_SET.FontAwesome5} name="chevron-down" size={16} color={COLOR.ORANGE} />;
  return (
    <PickerField {...field} value={selectedValue} onPress={() => setOpen(true)} icon={chevron}>
      <ListModal visible={open} setVisible={setOpen} data={data} onChangeSelect={onSelectedValue} />
    </PickerField>
  );
}

interface ListModalProps<Item extends Entry> {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  data: readonly Item[];
  onChangeSelect: (choice: { item: Item; index: number }) => void;
}

function ListModal<Item extends Entry>({ visible, setVisible, data, onChangeSelect }: ListModalProps<Item>) {
  const close = () => setVisible(false);
  return (
    <Layer visible={visible} dim={0.7} onBack={close} onPressOutside={close}>
      <ScrollView style={styles.card}>
        {data.length === 0 && (
          <StatusView
            picture={require('@/ZarvikWallet/assets/images/empty-screens/empty-search.png')}
            title="No Results Found"
            message="Try to search something similar."
          />
        )}
        {data.map((item, index) => (
          <Pressable
            key={item.id}
            onPress={() => {
              onChangeSelect({ item, index });
              close();
            }}
            accessibilityRole="button"
            style={({ pressed }) => [styles.entry, index > 0 && styles.line, pressed && styles.pressed]}
          >
            <Text style={styles.text}>{item.description}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </Layer>
  );
}

const styles = StyleSheet.create({
  card: { width: '85%', maxHeight: '70%', flexGrow: 0, backgroundColor: COLOR.WHITE, borderRadius: 10 },
  entry: { minHeight: 50, justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 8 },
  line: { borderTopWidth: 1, borderTopColor: COLOR.LIGHT },
  pressed: { backgroundColor: COLOR.LIGHT_YELLOW },
  text: { fontSize: FONT_SIZE.L },
});

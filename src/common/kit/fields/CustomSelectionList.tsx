import { useState } from 'react';
import { COLOR } from '@/common/theme/standard';
import { ICON_SET, VectorIcon } from '../VectorIcon';
import type { FieldFrameProps, FieldVariant } from './FieldFrame';
import { type ListChoice, type ListEntry, ListModal, type ListOptions } from './ListModal';
import { PickerField } from './PickerField';

export interface CustomSelectionListProps<Item> extends FieldFrameProps, ListOptions<Item> {
  selectedValue?: string;
  placeholder?: string;
  variant?: FieldVariant;
  onSelectedValue: (choice: ListChoice<Item>) => void;
  /**
   * Lets the screen decide when the list opens: a press only calls `onChangeValidation`, and `showList` opens the list.
   */
  hasValidation?: boolean;
  onChangeValidation?: () => void;
  showList?: boolean;
  setShowList?: (visible: boolean) => void;
}

/** A field in which the user selects an entry of a list. */
export function CustomSelectionList<Item extends ListEntry>({
  label,
  note,
  errorMessage,
  style,
  frameRef,
  variant,
  placeholder,
  selectedValue = '',
  onSelectedValue,
  hasValidation = false,
  onChangeValidation,
  showList = false,
  setShowList,
  ...list
}: CustomSelectionListProps<Item>) {
  const [open, setOpen] = useState(false);
  return (
    <PickerField
      {...{ label, note, errorMessage, style, frameRef, variant, placeholder }}
      value={selectedValue}
      onPress={() => (hasValidation ? onChangeValidation?.() : setOpen(true))}
      icon={<VectorIcon iconSet={ICON_SET.FontAwesome5} name="chevron-down" size={16} color={COLOR.ORANGE} />}
    >
      <ListModal
        {...list}
        visible={hasValidation ? showList : open}
        setVisible={(visible) => (hasValidation ? setShowList?.(visible) : setOpen(visible))}
        onChangeSelect={onSelectedValue}
      />
    </PickerField>
  );
}

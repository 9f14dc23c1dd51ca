import { type ReactNode, useRef, useState } from 'react';
import { Dimensions, Pressable, StyleSheet, View } from 'react-native';
import { SUPER_APP_THEME } from '../theme/superApp';
import { Layer } from './Layer';
import { Text } from './Text';

const { COLOR, FONT_SIZE, SHADOW } = SUPER_APP_THEME;

interface MenuEntry {
  label: string;
  onPress: () => void;
  /** Keeps the menu open after a press. */
  staysOpen?: boolean;
}

interface PopupMenuProps {
  entries: readonly MenuEntry[];
  accessibilityLabel: string;
  /** The content of the button that opens the menu. The menu appears below its right edge. */
  children: ReactNode;
}

/** A button that opens a small menu. */
export function PopupMenu({ entries, accessibilityLabel, children }: PopupMenuProps) {
  const anchor = useRef<View>(null);
  const [menuPosition, setMenuPosition] = useState<{ top: number; right: number } | null>(null);
  const open = () =>
    anchor.current?.measureInWindow((x, y, width, height) =>
      setMenuPosition({ top: y + height, right: Math.max(8, Dimensions.get('window').width - x - width) }),
    );
  const close = () => setMenuPosition(null);

  return (
    <>
      <Pressable
        ref={anchor}
        onPress={open}
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        style={styles.anchor}
      >
        {children}
      </Pressable>
      <Layer
        visible={menuPosition !== null}
        backdropOpacity={0.1}
        position="fill"
        onBack={close}
        onPressOutside={close}
      >
        <View style={[styles.menu, menuPosition]} accessibilityRole="menu">
          {entries.map(({ label, onPress, staysOpen }, index) => (
            <Pressable
              key={label}
              accessibilityRole="menuitem"
              style={({ pressed }) => [styles.entry, index > 0 && styles.withDivider, pressed && styles.pressed]}
              onPress={() => {
                if (!staysOpen) close();
                onPress();
              }}
            >
              <Text numberOfLines={1} style={styles.label}>
                {label}
              </Text>
            </Pressable>
          ))}
        </View>
      </Layer>
    </>
  );
}

const styles = StyleSheet.create({
  anchor: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  menu: {
    position: 'absolute',
    minWidth: 180,
    maxWidth: '80%',
    backgroundColor: COLOR.WHITE,
    borderRadius: 12,
    paddingVertical: 4,
    ...SHADOW,
  },
  entry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  withDivider: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: COLOR.MEDIUM },
  pressed: { backgroundColor: COLOR.LIGHT },
  label: { fontSize: FONT_SIZE.L },
});

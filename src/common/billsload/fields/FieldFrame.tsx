import { type ReactNode, useState } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../../Text';
import { SUPER_APP_THEME } from '../../theme/superApp';
import { info_icon } from '../../wallet/images';
import { InformationModal } from '../kit';

const { COLOR, FONT_FAMILY, FONT_SIZE, SIZE } = SUPER_APP_THEME;

export interface FieldFrameProps {
  label?: string;
  /** Opens from an icon beside the label. */
  information?: string;
  /** Shown under the field, which gets a red frame. */
  errorMessage?: string;
  style?: StyleProp<ViewStyle>;
}

/** What every form field has around it: its label above, what is wrong with it below. */
export function FieldFrame({
  label,
  information,
  errorMessage,
  style,
  children,
}: FieldFrameProps & { children: ReactNode }) {
  return (
    <View style={style}>
      {label ? (
        <View style={styles.heading}>
          <Text style={styles.label}>{label}</Text>
          {information ? <Information text={information} /> : null}
        </View>
      ) : null}
      {children}
      {errorMessage ? (
        <Text style={styles.error} accessibilityLiveRegion="polite">
          {errorMessage}
        </Text>
      ) : null}
    </View>
  );
}

function Information({ text }: { text: string }) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Pressable
        onPress={() => setOpen(true)}
        accessibilityRole="button"
        accessibilityLabel="What is this?"
        style={styles.information}
      >
        <Image source={info_icon} style={styles.icon} alt="" />
      </Pressable>
      <InformationModal visible={open} setVisible={setOpen} information={text} />
    </>
  );
}

/** The ground that somebody types on, or presses to choose. */
export function fieldBox(errorMessage?: string): StyleProp<ViewStyle> {
  return [styles.box, errorMessage ? styles.wrong : null];
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', marginBottom: 6 },
  label: { fontFamily: FONT_FAMILY.BOLD, color: COLOR.ALMOST_BLACK },
  information: { padding: 14, margin: -14, marginLeft: -8 },
  icon: { width: 14, height: 14 },
  error: { fontSize: FONT_SIZE.S, lineHeight: 15, color: COLOR.RED, marginTop: 4 },
  box: {
    minHeight: SIZE.FORM_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: COLOR.LIGHT,
    borderWidth: 1,
    borderColor: COLOR.LIGHT,
    borderRadius: 10,
  },
  wrong: { borderColor: COLOR.RED },
});

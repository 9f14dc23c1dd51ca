import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/store';
import type { FoodLoaderState } from '@/store/zarvikFood';
import { Layer } from '../kit/Layer';
import { ProcessingAnimation } from '../kit/ProcessingAnimation';
import { Text } from '../kit/Text';
import { SUPER_APP_THEME } from '../theme/superApp';

const { COLOR, FONT_FAMILY, FONT_SIZE } = SUPER_APP_THEME;

/** The food service's busy-and-done overlay. "Done" goes by itself; "busy" stays until a screen hides it. */
export function FoodLoader({ isVisible = false, text = '', type = null }: Partial<FoodLoaderState>) {
  const dispatch = useAppDispatch();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new text doesn't start the time again
  useEffect(() => {
    if (type === null || !isVisible) return;
    const hide = () => dispatch({ type: 'SET_ZARVIKFOOD_LOADER', payload: { isVisible: false, text, type } });
    const timer = setTimeout(hide, 3000);
    return () => clearTimeout(timer);
  }, [type, isVisible]);

  return (
    <Layer visible={isVisible} entrance="zoom">
      <View style={styles.box}>
        {type === null ? (
          <View style={styles.busy}>
            <ProcessingAnimation size={96} />
          </View>
        ) : (
          <Image
            source={require('@/ZarvikFood/assets/images/prompts_icons/success_mini.png')}
            style={styles.done}
            aria-hidden
          />
        )}
        {text ? <Text style={styles.text}>{text}</Text> : null}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', padding: 20, borderRadius: 10, backgroundColor: COLOR.WHITE },
  busy: { width: 160, height: 140, alignItems: 'center', justifyContent: 'center' },
  done: { width: 80, height: 80 },
  text: {
    fontFamily: FONT_FAMILY.SEMI_BOLD,
    fontSize: FONT_SIZE.L,
    color: COLOR.ORANGE,
    textAlign: 'center',
    marginTop: 8,
  },
});

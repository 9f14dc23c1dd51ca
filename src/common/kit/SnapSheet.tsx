import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  BackHandler,
  Easing,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useReducedMotion } from '../hooks/useReducedMotion';
import { useCovered } from '../navigation/useCovered';
import { COLOR } from '../theme/standard';
import { useFingerCover } from './DoubleTapGuard';
import { DRAGGABLE, useDrag } from './useDrag';

/** How far a sheet that is let go would glide on, in milliseconds of its last speed. */
const GLIDE = 200;

interface SnapSheetProps {
  /** Where the sheet stands, its head included; 0 is closed. It glides to every new value. */
  height: number;
  /** The heights that a drag can end at. Without them only the screen moves the sheet. */
  snapPoints?: readonly number[];
  /** A drag has chosen this height: hand it back as `height`. */
  onSnap?: (height: number) => void;
  /** The sheet has come to rest. */
  onRest?: (height: number) => void;
  /** Called by a tap on the dimmed page and by the phone's back button. */
  onClose?: () => void;
  /** How dark the page behind the open sheet becomes, from 0 to 1. At 0 the page stays usable. */
  dim?: number;
  /** The colour of a line along the curved upper edge. */
  rim?: string;
  /** Stands above the content and takes drags; by default a grip, or a bare strip where nothing can be dragged. */
  head?: ReactNode;
  /** Off: only the head takes drags, so that the content can scroll. */
  dragsContent?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A panel at the lower edge of its screen, with fixed heights. Put it last, beside the screen's content. */
export function SnapSheet({
  height,
  snapPoints = [],
  onSnap,
  onRest,
  onClose,
  dim = 0,
  rim,
  head,
  dragsContent = false,
  style,
  children,
}: SnapSheetProps) {
  const open = height > 0;
  const { shown, present, openHeight, panHandlers, dragging } = useSnapping({
    height,
    snapPoints,
    onSnap,
    onRest,
    dragsContent,
  });
  const isCovered = useCovered(open);
  useBackCloses(open && !isCovered ? onClose : undefined);
  useFingerCover(open);
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY);
  if (!present) return null;

  const draggable = snapPoints.length > 1;
  // On its way in and out the sheet slides; its content isn't squeezed.
  const least = Math.min(room, openHeight, ...snapPoints.filter((point) => point > 0));
  const opacity = shown.interpolate({
    inputRange: [0, Math.min(least, 120)],
    outputRange: [0, dim],
    extrapolate: 'clamp',
  });
  return (
    <View
      pointerEvents={open ? 'box-none' : 'none'}
      style={styles.area}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
    >
      {dim > 0 && (
        <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity }]}>
          {onClose && <Pressable style={styles.fill} onPress={onClose} accessibilityLabel="Close" />}
        </Animated.View>
      )}
      <Animated.View style={[styles.window, { height: shown }]} {...(dragsContent && panHandlers)}>
        <View style={[styles.sheet, { minHeight: least }, rim ? [styles.rim, { borderColor: rim }] : null, style]}>
          <View style={draggable && DRAGGABLE} {...panHandlers}>
            {head ?? <View style={styles.strip}>{draggable && <View style={styles.grip} />}</View>}
          </View>
          <View
            pointerEvents={dragging ? 'none' : 'auto'}
            style={[styles.fill, dragsContent && draggable && DRAGGABLE]}
          >
            {children}
          </View>
        </View>
      </Animated.View>
    </View>
  );
}

type Snapping = Pick<SnapSheetProps, 'height' | 'onSnap' | 'onRest' | 'dragsContent'> & {
  snapPoints: readonly number[];
};

function useSnapping({ height, snapPoints, onSnap, onRest, dragsContent }: Snapping) {
  const still = useReducedMotion();
  const [shown] = useState(() => new Animated.Value(height));
  const [present, setPresent] = useState(height > 0);
  const [openHeight, setOpenHeight] = useState(height);
  if (height > 0 && !present) setPresent(true);
  if (height > 0 && height !== openHeight) setOpenHeight(height);

  const from = useRef(height);
  const { panHandlers, dragging } = useDrag({
    axis: 'y',
    enabled: snapPoints.length > 1,
    atOnce: !dragsContent,
    onStart: () =>
      shown.stopAnimation((value) => {
        from.current = value;
      }),
    onMove: (distance) =>
      shown.setValue(Math.min(Math.max(from.current - distance, Math.min(...snapPoints)), Math.max(...snapPoints))),
    onEnd: (distance, speed) => {
      const goal = from.current - distance - speed * GLIDE;
      onSnap?.(snapPoints.reduce((best, point) => (Math.abs(point - goal) < Math.abs(best - goal) ? point : best)));
    },
  });

  const rest = useEffectEvent(() => {
    if (height === 0) setPresent(false);
    onRest?.(height);
  });
  useEffect(() => {
    if (dragging || !present) return;
    const gliding = Animated.timing(shown, {
      toValue: height,
      duration: still ? 0 : 220,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    gliding.start(({ finished }) => finished && rest());
    return () => gliding.stop();
  }, [height, dragging, present, still, shown]);

  return { shown, present, openHeight, panHandlers, dragging };
}

function useBackCloses(onClose: (() => void) | undefined) {
  const close = useEffectEvent(() => onClose?.());
  const closable = onClose !== undefined;
  useEffect(() => {
    if (!closable) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
    return () => subscription.remove();
  }, [closable]);
}

const CURVE = { borderTopLeftRadius: 16, borderTopRightRadius: 16 };

const styles = StyleSheet.create({
  area: { position: 'absolute', inset: 0, justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { backgroundColor: 'black' },
  fill: { flex: 1 },
  window: { maxHeight: '100%' },
  sheet: { ...CURVE, flex: 1, backgroundColor: COLOR.WHITE, boxShadow: '0 -2px 8px rgba(0,0,0,0.12)' },
  rim: { borderTopWidth: 3, borderLeftWidth: 1, borderRightWidth: 1, marginHorizontal: -1 },
  strip: { height: 16, alignItems: 'center', justifyContent: 'flex-end' },
  grip: { width: 40, height: 4, marginBottom: 3, borderRadius: 2, backgroundColor: COLOR.MEDIUM },
});

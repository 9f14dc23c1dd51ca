import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { useLatest } from '@/utils/useLatest';
import { trackDrags } from './gesture';

interface Props extends RefreshControlProps {
  /** The scroll view to refresh. */
  children?: ReactNode;
}

/** How far the spinner has to be pulled down for a refresh, in layout units. */
const MIN_PULL_DISTANCE = 64;
/** How far below the top edge the spinner stays during the refresh. */
const REFRESHING_OFFSET = 20;
const SPINNER_SIZE = 40;

/** Pull to refresh as on Android: a spinner on a round disc follows the finger down from the top edge of the list. */
function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  colors,
  tintColor,
  progressBackgroundColor = '#FFFFFF',
  progressViewOffset = 0,
  style,
  children,
}: Props) {
  const frame = useRef<View>(null);
  const [pullDistance, setPullDistance] = useState(0);
  const latest = useLatest({ onRefresh, enabled, refreshing });

  useEffect(() => {
    const node = frame.current as unknown as HTMLElement;
    let distance = 0;
    let touchTarget: EventTarget | null = null;
    const saveTarget = (event: Event) => {
      touchTarget = event.target;
    };
    node.addEventListener('mousedown', saveTarget);
    node.addEventListener('touchstart', saveTarget, { passive: true });
    const stop = trackDrags(node, true, {
      claim: ({ x, y }) => {
        const { enabled, refreshing } = latest.current;
        if (!enabled || refreshing || y < Math.abs(x) || !isAtTop(touchTarget, node)) return false;
        // Cancels the press of the row under the finger, which takes this event for scrolling.
        node.dispatchEvent(new Event('scroll'));
        return true;
      },
      move: ({ y }) => {
        // The spinner moves half as far as the finger, which feels like resistance.
        distance = Math.min(Math.max(y / 2, 0), MIN_PULL_DISTANCE * 1.5);
        setPullDistance(distance);
      },
      end: () => {
        if (distance >= MIN_PULL_DISTANCE) latest.current.onRefresh?.();
        distance = 0;
        setPullDistance(0);
      },
    });
    return () => {
      stop();
      node.removeEventListener('mousedown', saveTarget);
      node.removeEventListener('touchstart', saveTarget);
    };
  }, [latest]);

  const isVisible = pullDistance > 0 || refreshing;
  const spinnerOffset = pullDistance > 0 ? pullDistance : REFRESHING_OFFSET;
  return (
    <View ref={frame} style={[styles.frame, style]}>
      {children}
      <View
        pointerEvents="none"
        style={[
          styles.spinner,
          { backgroundColor: String(progressBackgroundColor), top: progressViewOffset - SPINNER_SIZE },
          { transform: [{ translateY: isVisible ? spinnerOffset + SPINNER_SIZE : 0 }], opacity: isVisible ? 1 : 0 },
          pullDistance === 0 && styles.animated,
        ]}
      >
        {isVisible && (
          <ActivityIndicator
            animating={refreshing || pullDistance >= MIN_PULL_DISTANCE}
            hidesWhenStopped={false}
            color={String(colors?.[0] ?? tintColor ?? '#F5841F')}
          />
        )}
      </View>
    </View>
  );
}

export default RefreshControl;

/** Whether all scroll views between the touched element and the control are scrolled to the top. */
function isAtTop(target: EventTarget | null, frame: HTMLElement): boolean {
  for (let node = target as HTMLElement | null; node && node !== frame; node = node.parentElement) {
    if (node.scrollTop > 0) return false;
  }
  return true;
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    width: SPINNER_SIZE,
    height: SPINNER_SIZE,
    borderRadius: SPINNER_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
  },
  animated: { transitionProperty: 'transform, opacity', transitionDuration: '0.2s' } as object,
});

import { tell, type View, viewOf, visible } from './views';

/** Passes on what fingers and the keyboard do, and what scrolls after them. */
export function watchHands(root: HTMLElement) {
  let touched: View | undefined;
  let timestamp = 0;
  let start = { x: 0, y: 0 };

  function touch(type: 'topTouchStart' | 'topTouchMove' | 'topTouchEnd', event: PointerEvent) {
    if (!touched) return;
    const { pageX, pageY } = event;
    // Of two moves in the same millisecond, React Native would lose one.
    timestamp = Math.max(timestamp + 1, Date.now());
    const finger = {
      target: touched.tag,
      identifier: 0,
      pageX,
      pageY,
      locationX: 1,
      locationY: 1,
      timestamp,
    };
    tell(touched, type, { ...finger, changedTouches: [finger], touches: type === 'topTouchEnd' ? [] : [finger] });
  }

  root.addEventListener('pointerdown', (event) => {
    touched = viewOf(event.target);
    start = { x: event.pageX, y: event.pageY };
    touch('topTouchStart', event);
  });
  addEventListener('pointermove', (event) => touch('topTouchMove', event));
  addEventListener('pointerup', (event) => {
    touch('topTouchEnd', event);
    if (touched && Math.hypot(event.pageX - start.x, event.pageY - start.y) > 50) drag(touched);
    touched = undefined;
  });

  const field = (event: Event) => ({ view: viewOf(event.target)!, text: (event.target as HTMLInputElement).value });
  let typed = 0;
  root.addEventListener('input', (event) => {
    const { view, text } = field(event);
    typed += 1;
    tell(view, 'topChange', { text, eventCount: typed });
  });
  root.addEventListener('keydown', (event) => {
    const { view, text } = field(event);
    if (event.key === 'Enter') tell(view, 'topSubmitEditing', { text });
  });
  root.addEventListener('focusin', (event) => tell(field(event).view, 'topFocus'));
  root.addEventListener('focusout', (event) => {
    const { view, text } = field(event);
    tell(view, 'topEndEditing', { text });
    tell(view, 'topBlur');
  });

  // A list that scrolls under a finger takes the touch for itself; here it only moves to show what is pressed next.
  for (const type of ['scroll', 'scrollend']) {
    root.addEventListener(type, ({ target }) => touched || scrolled(target as HTMLElement, type === 'scrollend'), true);
  }
  root.addEventListener('wheel', ({ target }) => flung((target as HTMLElement).closest('[data-view$="ScrollView"]')));
}

/** A long way with the finger moves the map, or else asks the list for news. */
function drag(touched: View) {
  const map = /Map/.test(touched.name) && touched;
  if (map) {
    const region = { latitude: 14.5527, longitude: 121.0204, latitudeDelta: 0.005, longitudeDelta: 0.005 };
    const event = { region, isGesture: true, continuous: false };
    tell(map, 'topRegionChangeStart', event);
    tell(map, 'topRegionChangeComplete', event);
  } else {
    const refresh = visible('[data-view*=Refresh]');
    if (refresh) tell(refresh, 'topRefresh');
  }
}

function scrollEventOf(element: Element) {
  const { scrollLeft: x, scrollTop: y, scrollWidth, scrollHeight, clientWidth, clientHeight } = element;
  return {
    contentOffset: { x, y },
    contentSize: { width: scrollWidth, height: scrollHeight },
    layoutMeasurement: { width: clientWidth, height: clientHeight },
    contentInset: { top: 0, left: 0, right: 0, bottom: 0 },
    zoomScale: 1,
  };
}

/** A turn of the wheel is a fling that is over at once. */
function flung(element: Element | null) {
  if (!element) return;
  for (const type of ['topMomentumScrollBegin', 'topMomentumScrollEnd'])
    tell(viewOf(element)!, type, scrollEventOf(element));
}

function scrolled(element: HTMLElement, isOver: boolean) {
  const view = viewOf(element)!;
  const event = scrollEventOf(element);
  tell(view, 'topScroll', event);
  // Right after this, a list takes the next touch for a hand that stops it.
  if (isOver && view.props.pagingEnabled) tell(view, 'topMomentumScrollEnd', event);
  if (view.name === 'RNCViewPager')
    tell(view, 'topPageSelected', { position: Math.round(element.scrollLeft / element.clientWidth) });
}

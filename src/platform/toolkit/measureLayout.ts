import * as list from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

export const { areDimensionsEqual, areDimensionsNotEqual, roundOffPixel } = list;

/**
 * A browser gives a screen that lies under another no size at all. A recycling list would believe that, draw all its
 * rows and lose its place, so what is hidden keeps the size that it had last.
 */
function remembering<Other, Layout>(measure: (view: Element, other: Other) => Layout) {
  const layouts = new WeakMap<Element, Layout>();
  return (view: Element, other: Other): Layout => {
    const isHidden = view.getClientRects().length === 0;
    const layout = (isHidden && layouts.get(view)) || measure(view, other);
    layouts.set(view, layout);
    return layout;
  };
}

export const measureParentSize = remembering(list.measureParentSize);
export const measureFirstChildLayout = remembering(list.measureFirstChildLayout);
export const measureItemLayout = remembering(list.measureItemLayout);

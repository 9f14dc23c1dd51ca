import * as flashList from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

export const { areDimensionsEqual, areDimensionsNotEqual, roundOffPixel } = flashList;

/**
 * Returns the last visible layout for a hidden view. In a browser, the views of a covered screen have no size, and a
 * recycling list would then render all its rows and lose its scroll position.
 */
function withLastVisibleLayout<Reference, Layout>(measure: (view: Element, reference: Reference) => Layout) {
  const layouts = new WeakMap<Element, Layout>();
  return (view: Element, reference: Reference): Layout => {
    const isHidden = view.getClientRects().length === 0;
    const layout = (isHidden && layouts.get(view)) || measure(view, reference);
    layouts.set(view, layout);
    return layout;
  };
}

export const measureParentSize = withLastVisibleLayout(flashList.measureParentSize);
export const measureFirstChildLayout = withLastVisibleLayout(flashList.measureFirstChildLayout);
export const measureItemLayout = withLastVisibleLayout(flashList.measureItemLayout);

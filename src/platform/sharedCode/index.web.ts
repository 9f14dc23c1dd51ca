type LoadScript = (path: string) => Promise<void>;

/**
 * What several later screens share lies in a file of its own, which grows with every sub-app. The first screen
 * needs none of it, so the page doesn't load it; it comes along with the first screen that does.
 */
export function loadSharedCodeLater() {
  const page = globalThis as unknown as { __loadBundleAsync?: LoadScript };
  const { sharedCode } = document.documentElement.dataset;
  const load = page.__loadBundleAsync;
  if (!sharedCode || !load) return;

  page.__loadBundleAsync = async (path) => {
    await Promise.all([load(sharedCode), load(path)]);
  };
  addEventListener('load', () => {
    const link = document.createElement('link');
    document.head.append(Object.assign(link, { rel: 'prefetch', as: 'script', href: sharedCode }));
  });
}

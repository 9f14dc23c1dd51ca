import { launchData, onDevice } from '../browserDevice';
import { openOutside, protocolOf } from '../browserDevice/openOutside';

type Listener = (event: { url: string }) => void;

/** Receives links from `zarvikDevice`, and opens URLs outside the app. The page's own URL isn't a link to the app. */
const Linking = {
  addEventListener: (_type: 'url', listener: Listener) => ({
    remove: onDevice('link', (url) => listener({ url })),
  }),
  getInitialURL: async () => launchData.link ?? null,
  canOpenURL: async (url: string) => protocolOf(url) !== undefined,
  openURL: async (url: string) => {
    if (!openOutside(url)) throw new Error(`Could not open the address: ${url}`);
  },
  openSettings: async () => {},
};

export default Linking;

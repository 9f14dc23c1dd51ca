import type { ExpoConfig } from 'expo/config';

const rider = process.env.APP_FLAVOR === 'D';

const name = rider ? 'Zarvik Rider' : 'Zarvik';
const identifier = rider ? 'ph.zarvik.rider' : 'ph.zarvik.app';

const config: ExpoConfig = {
  name,
  slug: rider ? 'zarvik-rider' : 'zarvik',
  scheme: rider ? 'zarvikrider' : 'zarvik',
  version: '1.50.3',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  ios: { bundleIdentifier: identifier, supportsTablet: false },
  android: { package: identifier },
  web: { bundler: 'metro', output: 'single', name },
};

export default config;

// The whole room loads as one file, so that a ride under way never waits for code.
export * from './activities/screens';
export * from './booking/screens';
export * from './entry/screens';
export * from './places/screens';
export * from './trip/screens';

/** The extra data that the back ends put into a push notification. */
export type PushData = Record<string, unknown>;

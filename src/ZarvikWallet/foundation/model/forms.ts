export const REQUIRED = 'This is a required field';

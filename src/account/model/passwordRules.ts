interface PasswordRule {
  label: string;
  holds: (password: string) => boolean;
}

/** What makes a password strong, in the order in which it is shown. */
export const PASSWORD_RULES: readonly PasswordRule[] = [
  { label: 'Length must be at least 8 characters', holds: (password) => password.length >= 8 },
  { label: 'Must contain at least 1 lowercase', holds: (password) => /[a-z]/.test(password) },
  { label: 'Must contain at least 1 uppercase', holds: (password) => /[A-Z]/.test(password) },
  { label: 'Must contain at least 1 number', holds: (password) => /[0-9]/.test(password) },
  // Every mark on a keyboard but the underscore.
  { label: 'Must contain at least 1 special character', holds: (password) => /[!-/:-@[-^`{-~]/.test(password) },
];

export const isStrong = (password: string) => PASSWORD_RULES.every(({ holds }) => holds(password));

import { TextInput as BrowserInput, type TextInputChangeEvent, type TextInputProps } from 'react-native';

/**
 * Keeps the caret in its place when the app changes the typed text, as on phones. Browsers would move it to the end.
 */
export default function TextInput({ onChange, ...props }: TextInputProps) {
  function handleChange(event: TextInputChangeEvent) {
    keepCaret(event.target as unknown as HTMLInputElement);
    onChange?.(event);
  }
  return <BrowserInput {...props} onChange={handleChange} />;
}

TextInput.State = BrowserInput.State;

function keepCaret(field: HTMLInputElement) {
  const typedText = field.value;
  // E-mail fields don't report the position of their caret.
  if (field.selectionEnd === null) return;
  const lengthAfterCaret = typedText.length - field.selectionEnd;
  // By then, the field shows the text as the app has changed it.
  queueMicrotask(() => {
    if (field.value === typedText || field !== document.activeElement) return;
    const caret = Math.max(0, field.value.length - lengthAfterCaret);
    field.setSelectionRange(caret, caret);
  });
}

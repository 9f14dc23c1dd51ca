import { TextInput as BrowserInput, type TextInputChangeEvent, type TextInputProps } from 'react-native';

/**
 * When a field changes the text that was typed, a browser moves the caret to the end. Here the caret keeps its place,
 * as on phones.
 */
export default function TextInput({ onChange, ...field }: TextInputProps) {
  function change(event: TextInputChangeEvent) {
    keepCaret(event.target as unknown as HTMLInputElement);
    onChange?.(event);
  }
  return <BrowserInput {...field} onChange={change} />;
}

TextInput.State = BrowserInput.State;

function keepCaret(box: HTMLInputElement) {
  const typed = box.value;
  // A field for e-mail addresses doesn't tell where its caret is.
  if (box.selectionEnd === null) return;
  const behind = typed.length - box.selectionEnd;
  // This runs when the box shows the changed text.
  queueMicrotask(() => {
    if (box.value === typed || box !== document.activeElement) return;
    const caret = Math.max(0, box.value.length - behind);
    box.setSelectionRange(caret, caret);
  });
}

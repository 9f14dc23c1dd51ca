import { TextInput as BrowserInput, type TextInputChangeEvent, type TextInputProps } from 'react-native';

/**
 * Where a field makes another text of what was typed, a browser moves the caret to its end, and the next keys go
 * there. Here it keeps its place, as on phones.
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
  // A field for e-mail addresses doesn't tell.
  if (box.selectionEnd === null) return;
  const behind = typed.length - box.selectionEnd;
  // By then the box shows what the field holds.
  queueMicrotask(() => {
    if (box.value === typed || box !== document.activeElement) return;
    const caret = Math.max(0, box.value.length - behind);
    box.setSelectionRange(caret, caret);
  });
}

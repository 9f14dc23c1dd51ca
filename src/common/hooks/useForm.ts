import { useState } from 'react';
import type { FieldErrors } from '../errors/fieldErrors';
import { useFieldScroll } from './useFieldScroll';

/** The values of a form and the error under each field. Changing a field clears its error. */
export function useForm<Values extends object>(initialValues: Values | (() => Values)) {
  type Name = Extract<keyof Values, string>;
  const [values, setValues] = useState(initialValues);
  const [errorMessages, setErrorMessages] = useState<FieldErrors<Name>>({});
  const fieldScroll = useFieldScroll<Name>();

  /** Shows errors without scrolling, as the user may be typing in another field. */
  function markFieldErrors(errors: FieldErrors<Name>) {
    setErrorMessages((previous) => ({ ...previous, ...errors }));
  }

  /**
   * Shows errors and scrolls to the first one, so list them in the order of the fields. Returns whether all are valid.
   */
  function validate(errors: FieldErrors<Name>): boolean {
    markFieldErrors(errors);
    return !fieldScroll.scrollToFirstError(errors);
  }

  /** Shows errors that are found after `validate`, such as those of a service. */
  function showFieldErrors(errors: FieldErrors<Name>) {
    validate(errors);
  }

  function changeFields(changes: Partial<Values>) {
    setValues((previous) => ({ ...previous, ...changes }));
    markFieldErrors(Object.fromEntries(Object.keys(changes).map((name) => [name, ''])) as FieldErrors<Name>);
  }

  /** The props that every kind of field has. `typingError` shows if the field has no other error. */
  const fieldFrame = (name: Name, typingError?: string) => ({
    errorMessage: errorMessages[name] || typingError,
    frameRef: fieldScroll.refFor(name),
  });

  /** The props of a text field. */
  const field = <FieldName extends Name>(name: FieldName, typingError?: string) => ({
    ...fieldFrame(name, typingError),
    value: values[name],
    onChangeText(text: Values[FieldName]) {
      const change: Partial<Values> = {};
      change[name] = text;
      changeFields(change);
    },
  });

  return {
    values,
    errorMessages,
    changeFields,
    markFieldErrors,
    validate,
    showFieldErrors,
    fieldFrame,
    field,
    fieldScroll,
  };
}

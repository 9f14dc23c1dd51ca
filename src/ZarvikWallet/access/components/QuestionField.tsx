import { useState } from 'react';
import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { dateAnswer, typedDate } from '../model/dateAnswer';
import type { RecoveryRecord } from '../model/recovery';

interface QuestionFieldProps {
  question: RecoveryRecord['accountRecoveryQuestion'];
  /** Gets every change; an empty text as long as there is no answer. */
  onAnswer: (answer: string) => void;
}

export function QuestionField({ question: { question, isDatepicker }, onAnswer }: QuestionFieldProps) {
  const [text, setText] = useState('');

  function change(typed: string) {
    const next = isDatepicker ? typedDate(typed) : typed;
    setText(next);
    onAnswer(isDatepicker ? (dateAnswer(next) ?? '') : next);
  }

  return (
    <CustomTextInput
      label={question}
      value={text}
      onChangeText={change}
      placeholder={isDatepicker ? 'mm/dd/yyyy' : undefined}
      keyboardType={isDatepicker ? 'number-pad' : 'default'}
      autoComplete="off"
    />
  );
}

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/Text';
import { TextInput } from '@/common/TextInput';
import { COLOR, FONT, FONT_SIZE, SIZE } from '@/common/theme/standard';
import { dateAnswer, typedDate } from '../dateAnswer';
import type { RecoveryRecord } from '../recovery';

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
    <View style={styles.question}>
      <Text style={styles.label}>{question}</Text>
      <TextInput
        value={text}
        onChangeText={change}
        placeholder={isDatepicker ? 'mm/dd/yyyy' : undefined}
        keyboardType={isDatepicker ? 'number-pad' : 'default'}
        autoComplete="off"
        returnKeyType="done"
        accessibilityLabel={question}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: 8 },
  label: { fontFamily: FONT.BOLD, color: '#525252' },
  field: {
    height: SIZE.FORM_HEIGHT,
    paddingHorizontal: 14,
    borderRadius: SIZE.BORDER_RADIUS,
    backgroundColor: COLOR.LIGHT,
    fontSize: FONT_SIZE.L,
  },
});

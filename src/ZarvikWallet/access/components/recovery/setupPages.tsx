import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Text } from '@/common/kit/Text';
import { OrangeButton, PreviousNextButton } from '@/common/presets/wallet/buttons';
import { PolicyNote } from '@/common/presets/wallet/PolicyNote';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { REQUIRED } from '../../../foundation/model/formTexts';
import { type Answers, isAnswered, maskedAnswer, type WalletRecoveryQuestion } from '../../model/recovery';
import { DisplayQuestion } from './DisplayQuestion';

interface Answered {
  questions: readonly WalletRecoveryQuestion[];
  answers: Answers;
}

const QUESTIONS = {
  heading: 'Security Questions',
  text: 'Answer the Security Questionnaire that will be used for authentication in your account recovery process. Note that the answers cannot be edited or changed once saved.',
};

interface AnswersPageProps extends Answered {
  onAnswer: (questionId: string, answer: string) => void;
  onNext: () => void;
}

export function AnswersPage({ questions, answers, onAnswer, onNext }: AnswersPageProps) {
  const [missing, setMissing] = useState<string[]>([]);

  function next() {
    setMissing(questions.map(({ id }) => id).filter((id) => !answers[id]));
    if (isAnswered(questions, answers)) onNext();
  }

  return (
    <>
      <Page {...QUESTIONS}>
        {questions.map((question) => (
          <DisplayQuestion
            key={question.id}
            question={question}
            answer={answers[question.id]}
            errorMessage={missing.includes(question.id) ? REQUIRED : ''}
            onAnswer={(answer) => {
              setMissing(missing.filter((id) => id !== question.id));
              onAnswer(question.id, answer);
            }}
          />
        ))}
      </Page>
      <OrangeButton label="Next" onPress={next} hasShadow />
    </>
  );
}

export function ReviewPage({
  onPrevious,
  onConfirm,
  ...answered
}: Answered & Record<'onPrevious' | 'onConfirm', () => void>) {
  return (
    <>
      <Page heading="Review and Confirm" text={'Review all the details provided before clicking "Confirm".'}>
        <MaskedAnswers {...answered} />
      </Page>
      <PreviousNextButton
        label="Previous"
        labelTwo="Confirm"
        onPressPrevious={onPrevious}
        onPressNext={onConfirm}
        hasShadow
      />
    </>
  );
}

export function SavedPage(answered: Answered) {
  return (
    <>
      <View style={styles.band} />
      <Page {...QUESTIONS}>
        <MaskedAnswers {...answered} />
      </Page>
    </>
  );
}

function Page({ heading, text, children }: { heading: string; text: string; children: ReactNode }) {
  return (
    <KeyboardScroll style={styles.page}>
      <PolicyNote note1="Account Recovery helps you recover your account once deactivated or locked due to forgotten MPIN." />
      <View style={styles.pair}>
        <Text accessibilityRole="header" style={styles.heading}>
          {heading}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {children}
    </KeyboardScroll>
  );
}

function MaskedAnswers({ questions, answers }: Answered) {
  return questions.map((question) => (
    <View key={question.id} style={styles.pair}>
      <Text style={styles.question}>{question.question}</Text>
      <Text style={styles.answer}>{maskedAnswer(question, answers[question.id] ?? '')}</Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  band: { height: 10, backgroundColor: COLOR.ORANGE },
  page: { gap: 16, padding: 16, backgroundColor: COLOR.WHITE },
  pair: { gap: 6 },
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL },
  text: { lineHeight: 19, color: COLOR.DARK },
  question: { fontFamily: FONT.BOLD },
  answer: { fontSize: FONT_SIZE.L, letterSpacing: 1 },
});

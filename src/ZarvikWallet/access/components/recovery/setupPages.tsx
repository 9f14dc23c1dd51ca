import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { REQUIRED } from '@/common/errors/fieldErrors';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Text } from '@/common/kit/Text';
import { OrangeButton, PreviousNextButton } from '@/common/presets/wallet/buttons';
import { PolicyNote } from '@/common/presets/wallet/PolicyNote';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import {
  type Answers,
  areAllAnswered,
  maskedAnswer,
  type WalletRecoveryQuestion,
} from '@/ZarvikWallet/access/model/recovery';
import { DisplayQuestion } from './DisplayQuestion';

interface AnsweredQuestions {
  questions: readonly WalletRecoveryQuestion[];
  answers: Answers;
}

const QUESTIONS_INTRO = {
  heading: 'Security Questions',
  text: 'Answer the Security Questionnaire that will be used for authentication in your account recovery process. Note that the answers cannot be edited or changed once saved.',
};

interface AnswersPageProps extends AnsweredQuestions {
  onAnswer: (questionId: string, answer: string) => void;
  onNext: () => void;
}

export function AnswersPage({ questions, answers, onAnswer, onNext }: AnswersPageProps) {
  const [unansweredIds, setUnansweredIds] = useState<string[]>([]);

  function next() {
    setUnansweredIds(questions.map(({ id }) => id).filter((id) => !answers[id]));
    if (areAllAnswered(questions, answers)) onNext();
  }

  return (
    <>
      <SetupPage {...QUESTIONS_INTRO}>
        {questions.map((question) => (
          <DisplayQuestion
            key={question.id}
            question={question}
            answer={answers[question.id]}
            errorMessage={unansweredIds.includes(question.id) ? REQUIRED : ''}
            onAnswer={(answer) => {
              setUnansweredIds(unansweredIds.filter((id) => id !== question.id));
              onAnswer(question.id, answer);
            }}
          />
        ))}
      </SetupPage>
      <OrangeButton label="Next" onPress={next} hasShadow />
    </>
  );
}

interface ReviewAnswersPageProps extends AnsweredQuestions {
  onPrevious: () => void;
  onConfirm: () => void;
}

export function ReviewAnswersPage({ onPrevious, onConfirm, ...answeredQuestions }: ReviewAnswersPageProps) {
  return (
    <>
      <SetupPage heading="Review and Confirm" text={'Review all the details provided before clicking "Confirm".'}>
        <MaskedAnswers {...answeredQuestions} />
      </SetupPage>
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

export function SavedAnswersPage(answeredQuestions: AnsweredQuestions) {
  return (
    <>
      <View style={styles.topBand} />
      <SetupPage {...QUESTIONS_INTRO}>
        <MaskedAnswers {...answeredQuestions} />
      </SetupPage>
    </>
  );
}

function SetupPage({ heading, text, children }: { heading: string; text: string; children: ReactNode }) {
  return (
    <KeyboardScroll style={styles.page}>
      <PolicyNote note1="Account Recovery helps you recover your account once deactivated or locked due to forgotten MPIN." />
      <View style={styles.textGroup}>
        <Text accessibilityRole="header" style={styles.heading}>
          {heading}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {children}
    </KeyboardScroll>
  );
}

function MaskedAnswers({ questions, answers }: AnsweredQuestions) {
  return questions.map((question) => (
    <View key={question.id} style={styles.textGroup}>
      <Text style={styles.question}>{question.question}</Text>
      <Text style={styles.answer}>{maskedAnswer(question, answers[question.id] ?? '')}</Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  topBand: { height: 10, backgroundColor: COLOR.ORANGE },
  page: { gap: 16, padding: 16, backgroundColor: COLOR.WHITE },
  textGroup: { gap: 6 },
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL },
  text: { lineHeight: 19, color: COLOR.DARK },
  question: { fontFamily: FONT.BOLD },
  answer: { fontSize: FONT_SIZE.L, letterSpacing: 1 },
});

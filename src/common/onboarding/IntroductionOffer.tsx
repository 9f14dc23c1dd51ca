import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { onceAnswered } from '@/utils/waits';
import { PromptModal } from '../overlay/PromptModal';
import type { PromptRequest } from '../overlay/requests';
import { checkViewOnboarding } from '.';

interface IntroductionOfferProps extends Pick<PromptRequest, 'title' | 'message' | 'event'> {
  userId: string;
  onStart: () => void;
}

/**
 * Offers the introduction of a service to whoever hasn't gone through it. It belongs to its screen, unlike the prompts
 * that `usePrompt` shows: while another screen is in front it waits.
 */
export function IntroductionOffer({ userId, onStart, ...texts }: IntroductionOfferProps) {
  const isInFront = useIsFocused();
  const [isOpen, setOpen] = useState(false);
  useEffect(() => onceAnswered(checkViewOnboarding(userId), (hasSeen) => setOpen(!hasSeen)), [userId]);
  const close = () => setOpen(false);

  function start() {
    close();
    onStart();
  }

  return <PromptModal {...texts} type="onboarding" visible={isOpen && isInFront} setVisible={close} onPress={start} />;
}

import { coded, isCodeRefusal, saying } from '@/common/wallet/errorCases';
import { type ServerError, toRequestError } from '@/graphql/requestError';

/** What allows a new PIN: the one until now, or a code from a message. A first PIN needs neither. */
export interface Proof {
  current?: string;
  otp?: string;
}

/** The wallet service, for one kind of PIN. Each call fails with a `RequestError`. */
export interface PinService {
  save: (pin: string, proof: Proof) => Promise<unknown>;
  /** A wrong PIN uses up a try. */
  check: (pin: string) => Promise<unknown>;
  isSet: () => Promise<boolean>;
}

export const isWrongPin = (refusal: ServerError) =>
  coded('INVALIDTPIN')(refusal) || saying('Invalid MPincode')(refusal);

/**
 * Saves the PIN that somebody has chosen, in as many tries as they make. A try whose answer was lost may have saved
 * its PIN, and so spent the proof: that PIN is then the proof for the next try.
 */
export function pinSaver(service: PinService) {
  /** The newest first. */
  let unanswered: string[] = [];

  async function send(pin: string, proof: Proof) {
    try {
      await service.save(pin, proof);
    } catch (fault) {
      if (toRequestError(fault).networkError) unanswered = [pin, ...unanswered.filter((other) => other !== pin)];
      throw fault;
    }
  }

  async function findSaved(): Promise<string | undefined> {
    for (const pin of unanswered) {
      try {
        await service.check(pin);
        return pin;
      } catch (fault) {
        if (toRequestError(fault).networkError) throw fault;
        unanswered = unanswered.filter((other) => other !== pin);
      }
    }
  }

  return async function save(pin: string, proof: Proof): Promise<void> {
    try {
      await send(pin, proof);
    } catch (fault) {
      const { networkError, graphQLErrors } = toRequestError(fault);
      // Only of a first PIN can the account tell that it has arrived, without a try being spent on it.
      const mayBeSaved = networkError
        ? !proof.current && !proof.otp && (await service.isSet())
        : graphQLErrors.some((refusal) => isWrongPin(refusal) || isCodeRefusal(refusal));
      const saved = mayBeSaved && (await findSaved());
      if (!saved) throw fault;
      if (saved !== pin) await send(pin, { current: saved });
    }
  };
}

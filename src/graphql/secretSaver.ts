import { mayBeDone, type ServerError, toRequestError } from './requestError';

/** What allows a new secret: the one until now, or a code from a message. A first one needs neither. */
export interface Proof {
  current?: string;
  otp?: string;
}

/** The service that keeps a PIN or a password. Each call fails with a `RequestError`. */
export interface SecretService {
  save: (secret: string, proof: Proof) => Promise<unknown>;
  /** A wrong one may use up a try. */
  check: (secret: string) => Promise<unknown>;
  /** Whether there is one at all, for those that somebody makes only later. */
  isSet?: () => Promise<boolean>;
  isProofRefused: (refusal: ServerError) => boolean;
}

/**
 * Saves the PIN or password that somebody has chosen, in as many tries as they make. A try whose answer was lost may
 * have saved it, and so spent the proof: what it has saved is then the proof for the next try.
 */
export function secretSaver(service: SecretService) {
  /** The newest first. */
  let unanswered: string[] = [];

  async function send(secret: string, proof: Proof) {
    try {
      await service.save(secret, proof);
    } catch (fault) {
      if (mayBeDone(fault)) unanswered = [secret, ...unanswered.filter((other) => other !== secret)];
      throw fault;
    }
  }

  /** A server that broke at its work can be asked again at once, and then tells by a refusal that the proof is spent. */
  async function sendTwice(secret: string, proof: Proof) {
    try {
      await send(secret, proof);
    } catch (fault) {
      if (toRequestError(fault).networkError || !mayBeDone(fault)) throw fault;
      await send(secret, proof);
    }
  }

  async function findSaved(): Promise<string | undefined> {
    for (const secret of unanswered) {
      try {
        await service.check(secret);
        return secret;
      } catch (fault) {
        if (mayBeDone(fault)) throw fault;
        unanswered = unanswered.filter((other) => other !== secret);
      }
    }
  }

  return async function save(secret: string, proof: Proof): Promise<void> {
    try {
      await sendTwice(secret, proof);
    } catch (fault) {
      const { networkError, graphQLErrors } = toRequestError(fault);
      // Only of a first one can the account tell that it has arrived, without a try being spent on it.
      const mayBeSaved = networkError
        ? !proof.current && !proof.otp && (await service.isSet?.())
        : graphQLErrors.some(service.isProofRefused);
      const saved = mayBeSaved && (await findSaved());
      if (!saved) throw fault;
      if (saved !== secret) await sendTwice(secret, { current: saved });
    }
  };
}

import { useRef, useState } from 'react';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { useRequest } from '@/graphql/useRequest';
import { useTask } from '@/graphql/useTask';
import { PATCH_REMOVE_ACCOUNT } from '@/graphql/wallet/banks';
import { useForm } from '../../../foundation/hooks/useForm';
import { useOwnWallet } from '../../../foundation/hooks/useOwnWallet';
import { useTellFailure } from '../../../foundation/hooks/useTellFailure';
import { AmountLimitHelper } from '../../../foundation/model/AmountLimitHelper';
import { hasNoMessage } from '../../../foundation/model/formRules';
import { useFavoriteToast } from '../../hooks/useFavoriteToast';
import { accountSaver } from '../model/accountSaver';
import {
  accountMessages,
  askQuote,
  BANK_IS_GONE,
  BANK_TRANSFER,
  type BankTransferDetails,
  FAVORITE_IS_GONE,
  feeInformation,
  formMessages,
  isBankDeactivated,
  lengthMessages,
  type Quote,
} from '../model/bankForm';

export type BankForm = ReturnType<typeof useBankForm>;

const useFormParams = () => useParams<'ZarvikWalletBankTransferTransaction'>();

/** The fields of a bank transfer with their fee, the heart, and what "Proceed" does. */
export function useBankForm() {
  const navigation = useAppNavigation();
  const { bankDetails, favoriteDetails, onRefreshFavorite, screenLabel = BANK_TRANSFER, event } = useFormParams();
  const tellFailure = useTellFailure();
  const own = useOwnWallet();
  const form = useForm({
    accountName: favoriteDetails?.accountName ?? '',
    accountNumber: favoriteDetails?.accountNumber ?? '',
    amount: '',
    emailAddress: own.emailAddress,
    purpose: '',
  });
  /** Until somebody types, the amount is the 0.00 that its field shows. */
  const [isUntouched, setUntouched] = useState(true);
  const fields = isUntouched ? { ...form.values, amount: '0' } : form.values;
  const { quote, lastQuote, ask, askQuietly } = useQuote(Number(fields.amount));
  const favorite = useSavedAccount();

  function changeAmount(text: string) {
    setUntouched(false);
    form.change('amount', text);
    askQuietly(Number(text));
  }

  function pressHeart() {
    if (favorite.favoriteId) return favorite.remove(favorite.favoriteId);
    const messages = accountMessages(fields, quote);
    form.tell({ ...messages, amount: '' });
    if (hasNoMessage(messages)) favorite.add(fields);
  }

  async function tellFaults(by?: Quote) {
    const messages = await formMessages(fields, by);
    form.tell(messages);
    return messages;
  }

  /** Returns the data for the review if nothing is wrong. */
  async function check(): Promise<BankTransferDetails | undefined> {
    const messages = await tellFaults(quote);
    if (messages.amount) return;
    const isWithinLimits = await AmountLimitHelper.postCheckOutgoingLimit({
      amount: fields.amount,
      action: 'FUND_TRANSFER',
      setErrorMessage: (amount) => form.tell({ amount }),
    });
    if (!isWithinLimits || !hasNoMessage(messages)) return;
    // With a fee that is only known now, the total may exceed the balance, or the account's number be too long.
    const sure = quote?.totalServiceFee ? quote : await ask(Number(fields.amount));
    if (hasNoMessage(await tellFaults(sure))) return { ...fields, ...sure, bankDetails };
  }

  const [proceed, isChecking] = useTask(check, {
    onCompleted(transactionDetails) {
      if (transactionDetails)
        navigation.navigate('ZarvikWalletBankTransferPaymentSummary', { transactionDetails, screenLabel });
    },
    onError(error) {
      const isGone = isBankDeactivated(error);
      if (isGone) onRefreshFavorite?.();
      tellFailure(error, {
        message: isGone && favorite.favoriteId ? FAVORITE_IS_GONE : BANK_IS_GONE,
        onPress: () => navigation.pop(event === 'see all' ? 2 : 1),
      });
    },
  });

  const tooLong = lengthMessages(fields, quote);
  function accountField(name: keyof typeof tooLong) {
    const field = form.field(name);
    return { ...field, errorMessage: field.errorMessage || tooLong[name] };
  }

  return {
    field: form.field,
    accountField,
    sight: form.sight,
    amountField: {
      ...form.field('amount'),
      onChangeText: changeAmount,
      onBlur: () => askQuietly(Number(fields.amount)),
    },
    feeInformation: lastQuote ? feeInformation(lastQuote) : '',
    isFavorite: favorite.favoriteId !== undefined,
    pressHeart,
    proceed,
    toast: favorite.toast,
    busy: isChecking || favorite.isChanging,
  };
}

/** A quote only counts for its own amount. The last one stays in sight until the next has come. */
function useQuote(amount: number) {
  const { bankDetails } = useFormParams();
  const [lastQuote, setLastQuote] = useState<Quote>();
  const wanted = useRef(0);

  async function ask(amount: number) {
    wanted.current = amount;
    const quote = await askQuote(amount, bankDetails.id);
    if (wanted.current === amount) setLastQuote(quote);
    return quote;
  }

  function askQuietly(amount: number) {
    const dropOutdated = () => setLastQuote((last) => (last?.amount === wanted.current ? last : undefined));
    wanted.current = amount;
    if (amount > 0) ask(amount).catch(dropOutdated);
    else dropOutdated();
  }

  return { quote: lastQuote?.amount === amount ? lastQuote : undefined, lastQuote, ask, askQuietly };
}

function useSavedAccount() {
  const { bankDetails, favoriteDetails, onRefreshFavorite } = useFormParams();
  const tellFailure = useTellFailure();
  const { toast, tellAdded, tellRemoved } = useFavoriteToast();
  const [favoriteId, setFavoriteId] = useState(favoriteDetails?.id);

  function changed(id: string | undefined, tell: () => void) {
    setFavoriteId(id);
    tell();
    onRefreshFavorite?.();
  }

  const [saver] = useState(accountSaver);
  const [save, isSaving] = useTask(saver, {
    onCompleted: (id) => changed(id, tellAdded),
    onError: (error) => tellFailure(error, { title: 'Duplicate Favorite' }),
  });
  const [remove, removing] = useRequest(PATCH_REMOVE_ACCOUNT, {
    client,
    onCompleted: () => changed(undefined, tellRemoved),
    onError: (error) => tellFailure(error),
  });

  return {
    favoriteId,
    add: ({ accountName, accountNumber }: { accountName: string; accountNumber: string }) =>
      save({ cashOutBankId: bankDetails.id, accountName, accountNumber }),
    remove: (accountId: string) => remove({ input: { accountId } }),
    isChanging: isSaving || removing.loading,
    toast,
  };
}

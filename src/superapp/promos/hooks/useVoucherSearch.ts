import { useRef, useState } from 'react';
import { ZARVIK_WALLET_VOUCHER_CLIENT } from '@/graphql/clients';
import { GET_SEARCH_VOUCHER, type VoucherRecord } from '@/graphql/vouchers/vouchers';

/** Looks for vouchers while somebody types their code. A search that fails changes nothing. */
export function useVoucherSearch() {
  const [text, setText] = useState('');
  const [answer, setAnswer] = useState<VoucherRecord[]>();
  // An answer that comes after the text has changed again no longer counts.
  const newest = useRef(0);

  async function search(typed = text) {
    const number = ++newest.current;
    try {
      const found = await ZARVIK_WALLET_VOUCHER_CLIENT.request(GET_SEARCH_VOUCHER, { input: { search: typed } });
      if (number === newest.current) setAnswer(found.getSearchVoucher);
    } catch (fault) {
      console.log('[Vouchers] Search:', fault);
    }
  }

  function clear() {
    newest.current++;
    setText('');
    setAnswer(undefined);
  }

  function change(typed: string) {
    if (typed === '') clear();
    setText(typed);
    search(typed);
  }

  return {
    text,
    change,
    search,
    clear,
    found: text !== '' && answer?.length ? answer : undefined,
    foundNothing: answer?.length === 0,
  };
}

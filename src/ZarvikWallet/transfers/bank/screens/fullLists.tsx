import type { Position } from '@/common/lists/pager';
import { type PagesHandle, SearchablePages } from '@/common/lists/SearchablePages';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { CheckIdleState } from '@/common/wallet/CheckIdleState';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { useTask } from '@/graphql/useTask';
import {
  GET_BANK_ACCOUNTS_PAGINATE,
  GET_BANKS_PAGINATE,
  GET_SEARCH_BANK_ACCOUNT_PAGINATE,
  GET_SEARCH_BANKS_PAGINATE,
  PATCH_REMOVE_ACCOUNT,
  type WalletBankAccount,
} from '@/graphql/wallet/banks';
import { FAVORITES_LIST, PayeeRow } from '../../../foundation/components/lists';
import { useTellFailure } from '../../../foundation/hooks/useTellFailure';
import { afterName, afterUpdate, type Cursors, checkedPage } from '../../../foundation/model/rows';
import { useFavoriteToast } from '../../hooks/useFavoriteToast';
import { BankLogo, SavedAccountRow } from '../components/strips';

const FORM = 'ZarvikWalletBankTransferTransaction';

export function ZarvikWalletBankTransferBanks() {
  const navigation = useAppNavigation();
  const params = useParams<'ZarvikWalletBankTransferBanks'>();
  useWalletHeader({ title: 'Banks' });
  return (
    <CheckIdleState>
      <SearchablePages
        ask={askBanks}
        placeholder="Search Bank"
        empty={{ imageSrc: require('@/assets/images/NoData.png'), label: 'No Record Found', message: '' }}
        emptySearch="Try to search something similar."
        renderRow={({ node: bank }) => (
          <PayeeRow
            picture={<BankLogo bank={bank} />}
            title={bank.name}
            onPress={() => navigation.navigate(FORM, { ...params, bankDetails: bank, event: 'see all' })}
          />
        )}
      />
    </CheckIdleState>
  );
}

export function ZarvikWalletBankTransferFavorites() {
  const navigation = useAppNavigation();
  const { screenLabel, postCheckFavorite, onRefreshHomeFavorite } = useParams<'ZarvikWalletBankTransferFavorites'>();
  const { toast, tellRemoved } = useFavoriteToast();
  useWalletHeader({ title: 'Favorites' });

  const [remove, isRemoving] = useTask(removeAccount, {
    onCompleted() {
      tellRemoved();
      onRefreshHomeFavorite?.();
    },
    onError: useTellFailure(),
  });

  async function open(saved: WalletBankAccount, { refresh }: PagesHandle) {
    if (!(await postCheckFavorite(saved.cashOutBankId))) return refresh();
    const account = { bankDetails: saved.bank, favoriteDetails: saved };
    navigation.navigate(FORM, { ...account, screenLabel, onRefreshFavorite: refresh, event: 'see all' });
  }

  return (
    <CheckIdleState>
      <SearchablePages
        {...FAVORITES_LIST}
        ask={askSavedAccounts}
        onRefresh={onRefreshHomeFavorite}
        renderRow={({ node }, pages) => (
          <SavedAccountRow saved={node} onPress={() => open(node, pages)} onRemove={() => remove(node.id, pages)} />
        )}
      />
      {toast}
      <AlertOverlay visible={isRemoving} />
    </CheckIdleState>
  );
}

async function askBanks(search: string, position: Position<Cursors>) {
  const input = afterName(position);
  const page = search
    ? (await CLIENT.request(GET_SEARCH_BANKS_PAGINATE, { input: { search, ...input } })).getSearchBanksPaginate
    : (await CLIENT.request(GET_BANKS_PAGINATE, { input })).getBanksPaginate;
  return checkedPage(page, position);
}

async function askSavedAccounts(search: string, position: Position<Cursors>) {
  if (search) {
    const found = await CLIENT.request(GET_SEARCH_BANK_ACCOUNT_PAGINATE, { input: { search, ...afterName(position) } });
    return checkedPage(found.getSearchBankAccountPaginate, position);
  }
  const all = await CLIENT.request(GET_BANK_ACCOUNTS_PAGINATE, { input: afterUpdate(position) });
  return checkedPage(all.getBankAccountsPaginate, position);
}

async function removeAccount(accountId: string, pages: PagesHandle) {
  await CLIENT.request(PATCH_REMOVE_ACCOUNT, { input: { accountId } });
  pages.remove(accountId);
}

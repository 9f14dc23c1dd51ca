import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import { ToastModal, type ToastState } from '@/common/presets/billsload/ToastModal';
import { type LoadItem, PATCH_REMOVE_FAVORITE_LOAD, POST_FAVORITE_LOAD } from '@/graphql/billsload/load';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import type { RequestError } from '@/graphql/requestError';
import { useRequest } from '@/graphql/useRequest';
import { useTellError } from '../../hooks/useTellError';

/** Brings a list up to date. While a returned promise is open, the heart still turns. */
export type OnFavoriteChanged = (id: string, isFavorite: boolean) => unknown;

function useChoices(removalLeaves: boolean) {
  const tell = useTellError();
  const [selectedLoad, setSelectedLoad] = useState<LoadItem>();
  /** The change of a favourite that is under way, or has failed. Meanwhile no heart can be pressed. */
  const [loadFavorite, setLoadFavorite] = useState<{ id: string; hasFailed: boolean }>();
  const [toast, setToast] = useState<ToastState>({ show: false, message: '' });
  const updateList = useRef<OnFavoriteChanged>(undefined);

  async function changed(id: string, isFavorite: boolean) {
    setSelectedLoad(undefined);
    setToast({ show: true, message: isFavorite ? 'Added to your Favorites' : 'Removed from your Favorites' });
    await updateList.current?.(id, isFavorite);
    setLoadFavorite(undefined);
  }

  function failed(error: RequestError, title?: string) {
    setLoadFavorite((change) => change && { ...change, hasFailed: true });
    tell(error, title);
  }

  const [add] = useRequest(POST_FAVORITE_LOAD, {
    client,
    onCompleted: (_, { input }) => changed(input!.loadItemId, true),
    onError: (error) => failed(error, ''),
  });
  const [remove] = useRequest(PATCH_REMOVE_FAVORITE_LOAD, {
    client,
    onCompleted: (_, { input }) => changed(input!.loadItemId, false),
    onError: (error) => failed(error, removalLeaves ? undefined : ''),
  });

  return {
    selectedLoad,
    setSelectedLoad,
    loadFavorite,
    toast,
    setToast,
    toggleFavorite({ id, favorite }: LoadItem, onChanged: OnFavoriteChanged) {
      updateList.current = onChanged;
      setLoadFavorite({ id, hasFailed: false });
      (favorite ? remove : add)({ input: { loadItemId: id } });
    },
    /** Items that were read anew say what became of a change that failed. */
    itemsCame: () => setLoadFavorite((change) => (change?.hasFailed ? undefined : change)),
  };
}

const VerifyContext = createContext<ReturnType<typeof useChoices>>(null!);

/** The selection and the favourites of the list of items that surrounds the component. */
export const useVerify = () => useContext(VerifyContext);

interface ProviderProps {
  /** Whether a removal that is refused leads to the home. */
  removalLeaves?: boolean;
  children: ReactNode;
}

export function VerifyContextProvider({ removalLeaves = false, children }: ProviderProps) {
  const choices = useChoices(removalLeaves);
  return (
    <VerifyContext.Provider value={choices}>
      {children}
      <ToastModal visible={choices.toast.show} setVisible={choices.setToast} title={choices.toast.message} />
    </VerifyContext.Provider>
  );
}

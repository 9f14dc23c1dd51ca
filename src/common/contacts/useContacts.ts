import { useEffect, useEffectEvent } from 'react';
import { checkPermission } from '@/platform/permissions';
import { store, useAppSelector } from '@/store';
import { useZarvikAlert, type ZarvikAlertRequest } from '../overlay/ZarvikAlertProvider';
import { checkAndRequestContact } from '../permissions';
import { withLeadingZero } from './mobileNumber';
import { readAddressBook } from './readAddressBook';

/**
 * The phone's contacts. All screens share them, and each screen reads them again when it opens. Somebody who hasn't
 * allowed this yet is asked.
 */
export function useContacts(onFailure: (fault: unknown) => void = logFault) {
  const contacts = useAppSelector((state) => state.zarvikWallet.contacts);
  const zarvikAlert = useZarvikAlert();
  const fail = useEffectEvent(onFailure);

  useEffect(() => {
    /** Somebody who allows it in this dialog sees their contacts at once. */
    function explain(request: ZarvikAlertRequest) {
      const ask = request.onPressSingleButton;
      if (!ask) return zarvikAlert(request);
      zarvikAlert({
        ...request,
        onPressSingleButton: async () => {
          await ask();
          if (['granted', 'limited'].includes(await checkPermission('contacts'))) storeContacts(fail);
        },
      });
    }
    checkAndRequestContact({ zarvikAlert: explain, constants: store.getState().constants }).then(
      (allowed) => allowed && storeContacts(fail),
      logFault,
    );
  }, [zarvikAlert]);

  return { contacts };
}

export async function storeContacts(onFailure = logFault) {
  try {
    const contacts = await readAddressBook();
    store.dispatch({
      type: 'SET_CONTACTS',
      payload: contacts.map(({ name, number }) => ({ name, number: withLeadingZero(number).replace(/\s/g, '') })),
    });
  } catch (fault) {
    onFailure(fault);
  }
}

function logFault(fault: unknown) {
  console.log('[Contacts]', fault);
}

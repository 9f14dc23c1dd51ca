import { expect, test } from 'vitest';
import type { MallAddress } from '@/graphql/mall/addresses';
import { isSavedAs } from './addressBook';
import { fieldsOf, payloadOf } from './addressForm';

test('after a lost response, another unit of the same building is not taken for the new address', () => {
  const saved = {
    receiverName: 'Joy Ramos',
    receiverContact: '9175550101',
    address: 'Makati Medical Center',
    landmark: 'Unit 9',
    municipalityId: '13',
  } as MallAddress;
  const payload = payloadOf({ ...fieldsOf(saved), city: { label: 'Makati', code: '13' } });
  expect([isSavedAs(payload, saved), isSavedAs({ ...payload, landmark: 'Unit 4' }, saved)]).toEqual([true, false]);
});

import { useAppSelector } from '@/store';
import { getRefComAccountType } from '../model/format';

/** The `refCom` of the shop's queries. */
export function useRefCom(): string {
  return useAppSelector(getRefComAccountType);
}

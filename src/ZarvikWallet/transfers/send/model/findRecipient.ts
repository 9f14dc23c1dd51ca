import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { GET_ACCOUNT } from '@/graphql/wallet/sendMoney';
import type { Recipient } from './sendForm';

export async function findRecipient(mobileNumber: string): Promise<Recipient> {
  const { id, person, selfieImage } = (await client.request(GET_ACCOUNT, { input: { mobileNumber } })).getAccount;
  return { id, name: person, selfieImage };
}

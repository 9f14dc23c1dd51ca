import { ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT, ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_IDENTIFICATION_CARDS } from '@/graphql/enterprise/verification';
import { useQuery } from '@/graphql/useRequest';
import { GET_ID_CARDS } from '@/graphql/wallet/upgrades';
import type { IdType } from '../model/lists';
import { ListField, type ListFieldDisplayProps } from './ListField';

interface IDTypeSelectionProps extends ListFieldDisplayProps {
  /** Set for users without a wallet. */
  isKyc?: boolean;
  /** The type of the user's other ID. The list shows it, but disabled. */
  excludedType?: string;
  onChoose: (type: IdType) => void;
}

export function IDTypeSelection({ isKyc = false, excludedType, ...field }: IDTypeSelectionProps) {
  const registrationQuery = useQuery(GET_IDENTIFICATION_CARDS, {
    client: ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT,
    skip: !isKyc,
  });
  const upgradeQuery = useQuery(GET_ID_CARDS, { client: ZARVIK_WALLET_GRAPHQL_CLIENT, skip: isKyc });
  return (
    <ListField
      {...field}
      placeholder="Select ID Type"
      rows={registrationQuery.data?.getIdentificationCards ?? upgradeQuery.data?.getIDCards ?? []}
      query={isKyc ? registrationQuery : upgradeQuery}
      multiple
      removeValue={excludedType}
    />
  );
}

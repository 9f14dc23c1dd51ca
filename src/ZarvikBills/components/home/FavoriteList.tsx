import { useAppNavigation } from '@/common/navigation/hooks';
import type { FavoriteBillPage } from '@/graphql/billsload/favorites';
import { useOpenBiller } from '../../hooks/useOpenBiller';
import { FavoriteRow } from '../BillerRow';
import { Card } from './Card';

const SHOWN = 3;

export function FavoriteList({ favoriteBills }: { favoriteBills: FavoriteBillPage['edges'] }) {
  const navigation = useAppNavigation();
  const open = useOpenBiller();
  const seeAll = () => navigation.navigate('ZarvikBillsFavorites');
  return (
    <Card title="Favorite Billers" onSeeAll={favoriteBills.length > SHOWN ? seeAll : undefined}>
      {favoriteBills.slice(0, SHOWN).map(({ node }) => (
        <FavoriteRow key={node.id} favorite={node} open={open} />
      ))}
    </Card>
  );
}

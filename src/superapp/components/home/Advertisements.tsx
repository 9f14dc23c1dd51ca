import type { ComponentType } from 'react';
import { ImageBackground, StyleSheet, View } from 'react-native';
import { COLOR } from '@/common/theme/standard';
import { GET_ADVERTISEMENTS } from '@/graphql/main/promotions';
import { useQuery } from '@/graphql/useRequest';
import { AdvertisementBanner } from './AdvertisementBanner';
import { AdvertisementList } from './AdvertisementList';

interface AdvertisementsProps {
  /** Stays above the scrolling page. */
  Header: ComponentType;
  HeaderSearchField: ComponentType;
  Menu: ComponentType;
}

/** The whole body of the home. It shows once the advertisements are there. */
export function Advertisements({ Header, HeaderSearchField, Menu }: AdvertisementsProps) {
  const { data } = useQuery(GET_ADVERTISEMENTS);
  if (!data) return <View style={styles.band} />;

  const advertisements = data.getAdvertisements;
  return (
    <>
      <Header />
      <AdvertisementList
        advertisements={advertisements.filter((each) => !each.isHighlighted)}
        header={
          <>
            <ImageBackground source={require('@/assets/images/BannerHome.png')} resizeMode="cover">
              <HeaderSearchField />
              <Menu />
            </ImageBackground>
            <AdvertisementBanner advertisements={advertisements.filter((each) => each.isHighlighted)} />
          </>
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  band: { height: 8, backgroundColor: COLOR.LIGHT },
});

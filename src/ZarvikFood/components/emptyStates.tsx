import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { StatusView, type StatusViewProps } from '@/common/kit/StatusView';
import { FoodImages } from '../images';
import { moderateScale } from '../theme';
import { FoodOrangeButton } from './buttons';
import { useChangeLocation } from './DeliverToHeader';

interface NoRestaurantProps extends Pick<StatusViewProps, 'picture' | 'title' | 'message'> {
  offersOtherLocation?: boolean;
}

export function NoRestaurant({ offersOtherLocation, ...texts }: NoRestaurantProps) {
  return (
    <StatusView
      picture={FoodImages.new_empty_shop_icon}
      pictureSize={moderateScale(offersOtherLocation ? 130 : 180)}
      title="No Restaurant Available"
      message={'It seems like there is no open restaurant\nnear you. Refresh or try again later.'}
      titleStyle={styles.title}
      style={styles.view}
      {...texts}
    >
      {offersOtherLocation && <ChangeLocationButton />}
    </StatusView>
  );
}

function ChangeLocationButton() {
  const { changeLocation, loading, warningDialog } = useChangeLocation();
  return (
    <>
      <FoodOrangeButton
        label="Try other location"
        onPress={changeLocation}
        disabled={loading}
        btnStyle={styles.button}
      />
      {warningDialog}
    </>
  );
}

export function EmptyResult({ image = FoodImages.empty_search_2 }: { image?: ImageSourcePropType }) {
  return <StatusView picture={image} title="No Results Found" message="Try to search something similar." />;
}

const styles = StyleSheet.create({
  view: { paddingVertical: 10 },
  title: { marginTop: 4 },
  button: { width: 150, height: 35, borderRadius: 5, marginTop: 12, paddingHorizontal: 0 },
});

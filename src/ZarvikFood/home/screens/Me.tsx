import { StyleSheet, View } from 'react-native';
import { BackControl } from '@/common/kit/BackControl';
import { Page } from '@/common/kit/Page';
import { Avatar } from '@/common/session/Avatar';
import { useAppSelector } from '@/store';
import { fullName } from '@/utils/fullName';
import { FoodHeaderImageBackground } from '@/ZarvikFood/components/FoodHeader';
import { FoodText, ONE_LINE } from '@/ZarvikFood/components/FoodText';
import { FOOD_COLOR } from '@/ZarvikFood/theme';
import { HelpCentre } from '../components/HelpCentre';

export function ZarvikFoodMe() {
  const person = useAppSelector((state) => state.session.user.person);
  return (
    <Page>
      <FoodHeaderImageBackground searchBox={false}>
        <View style={styles.row}>
          <BackControl />
          <Avatar style={styles.avatar} />
          <FoodText mode="bold" fontSize={17} style={styles.name} textProps={ONE_LINE}>
            {fullName(person)}
          </FoodText>
        </View>
      </FoodHeaderImageBackground>
      <HelpCentre />
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 6, paddingRight: 16 },
  avatar: { width: 46, height: 46, borderRadius: 23, borderWidth: 2, borderColor: FOOD_COLOR.white },
  name: { flex: 1, marginLeft: 12 },
});

import { useEffect } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { checkViewOnboarding } from '@/common/onboarding';
import { COLOR } from '@/common/theme/standard';
import { GET_BILL_TYPES } from '@/graphql/billsload/billers';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useAppSelector } from '@/store';
import { onceAnswered, pause } from '@/utils/waits';

const SHOWN_FOR = 1500;

/** Shows the logo while it finds out whether the service is open. */
export function SplashScreen() {
  const navigation = useAppNavigation();
  const personId = useAppSelector((state) => state.session.user.person.id);
  const { width } = useWindowDimensions();

  useEffect(() => {
    const standing = probe().then(async (works) => ({
      works,
      hasSeen: works && (await checkViewOnboarding(personId)),
    }));
    return onceAnswered(standing, ({ works, hasSeen }) => {
      if (!works) navigation.replace('SuperAppServiceMaintenance', { service: 'BILLS' });
      else navigation.replace(hasSeen ? 'ZarvikBillsHome' : 'ZarvikBillsOnboarding');
    });
  }, [navigation, personId]);

  return (
    <View style={styles.screen}>
      <Image
        source={require('../assets/images/zarvikbills_sq_logo.png')}
        style={{ width: width * 0.4, height: width * 0.4 }}
        alt="zarvikbills"
      />
    </View>
  );
}

/** Whether the service answers. An answer that comes late gets the same moment on the screen as a quick one. */
async function probe(): Promise<boolean> {
  let isAnswered = false;
  const answer = ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT.request(GET_BILL_TYPES)
    .then(
      () => true,
      () => false,
    )
    .finally(() => {
      isAnswered = true;
    });
  await pause(SHOWN_FOR);
  if (!isAnswered) await answer.then(() => pause(SHOWN_FOR));
  return answer;
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.WHITE },
});

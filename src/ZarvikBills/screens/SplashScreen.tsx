import { useEffect } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useFailedEntry } from '@/common/navigation/useFailedEntry';
import { checkViewOnboarding } from '@/common/onboarding';
import { useWait } from '@/common/overlay/processing';
import { COLOR } from '@/common/theme/standard';
import { useAppSelector } from '@/store';
import { onceAnswered } from '@/utils/waits';
import { askForHome, probe } from '../model/entrance';

/** Shows the logo while it finds out whether the service is open. */
export function SplashScreen() {
  const navigation = useAppNavigation();
  const tellFailure = useFailedEntry('BILLS');
  const personId = useAppSelector((state) => state.session.user.person.id);
  const { width } = useWindowDimensions();
  useWait();

  useEffect(() => {
    const onboarding = checkViewOnboarding(personId);
    onboarding.then((hasSeen) => hasSeen && askForHome({ knowsTypes: true }));
    return onceAnswered(Promise.all([probe(), onboarding]), ([failure, hasSeen]) => {
      if (failure) tellFailure(failure);
      else navigation.replace(hasSeen ? 'ZarvikBillsHome' : 'ZarvikBillsOnboarding');
    });
  }, [navigation, personId, tellFailure]);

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

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.WHITE },
});

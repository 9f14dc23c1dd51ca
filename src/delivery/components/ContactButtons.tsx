import { Platform, StyleSheet } from 'react-native';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR } from '@/common/theme/standard';
import { openUrl } from '@/platform/links';
import { callLink, messageLink } from '../model/links';
import { Icon } from './Icon';

export function LinkButton({ icon, label, url }: { icon: string; label: string; url: string }) {
  return (
    <ThrottledOpacity delay={1000} onPress={() => openUrl(url)} accessibilityLabel={label} style={styles.button}>
      <Icon name={icon} size={15} color={COLOR.YELLOW} />
    </ThrottledOpacity>
  );
}

export function ContactButtons({ name, number }: { name: string; number: string }) {
  return (
    <>
      <LinkButton icon="phone-alt" label={`Call ${name}`} url={callLink(number, Platform.OS)} />
      <LinkButton icon="envelope" label={`Message ${name}`} url={messageLink(number)} />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.BLACK,
  },
});

import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { MESSAGE_MAY_BE_SENT } from '@/common/errors/errorAlerts';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Text } from '@/common/kit/Text';
import { TextInput } from '@/common/kit/TextInput';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { SHOP_HOTLINE, SHOP_ORIGIN, SHOP_SUPPORT_EMAIL } from '@/environment';
import { useTask } from '@/graphql/useTask';
import { showToast } from '@/platform/toast';
import { useAppSelector } from '@/store';
import { MallButton, Separator } from '@/ZarvikMall/components';
import { MallIconSet } from '@/ZarvikMall/components/icons';
import { useMallHeader } from '@/ZarvikMall/hooks/useMallHeader';
import { MallImages } from '@/ZarvikMall/images';
import { openMallModal, showSuccess } from '@/ZarvikMall/model/modal';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { sendMessage } from '../model/contact';

const { FeIcon, MCIcon } = MallIconSet;

export function ZarvikMallContactUs() {
  const user = useAppSelector(({ session }) => session.user);
  const [message, setMessage] = useState('');
  useMallHeader('Contact Us');
  const [send, busy] = useTask(sendMessage, {
    onCompleted(outcome) {
      if (outcome === 'unconfirmed') return openMallModal({ type: 'Warning', message: MESSAGE_MAY_BE_SENT });
      setMessage('');
      showSuccess('Sent!');
    },
    onError: () => showToast('Something went wrong.', 'short'),
  });
  const submit = () => (message === '' ? showToast('Enter message to send.', 'short') : send(user, message));

  return (
    <View style={styles.screen}>
      <KeyboardScroll style={styles.page}>
        <Image source={MallImages.contactus} resizeMode="contain" style={styles.picture} aria-hidden />
        <Text accessibilityRole="header" style={styles.heading}>
          <Text style={styles.yellow}>How</Text> can we help you?
        </Text>
        <Text style={styles.invitation}>
          Email us with any of your inquiries or contact us with the contact information provided below. We will gladly
          discuss with you the best possible solution to your needs.
        </Text>
        <Separator />
        <ContactRow icon={<FeIcon name="phone" size={16} />} text={SHOP_HOTLINE} />
        <ContactRow icon={<FeIcon name="mail" size={16} />} text={SHOP_SUPPORT_EMAIL} />
        <ContactRow icon={<MCIcon name="web" size={16} />} text={SHOP_ORIGIN.replace(/^https?:\/\//, '')} />
        <View style={styles.card}>
          <Text style={styles.label}>Message</Text>
          <TextInput
            value={message}
            onChangeText={setMessage}
            maxLength={300}
            multiline
            submitBehavior="newline"
            accessibilityLabel="Message"
            style={styles.field}
          />
          <MallButton label="Submit" onPress={submit} delay={0} />
        </View>
      </KeyboardScroll>
      <AlertOverlay visible={busy} />
    </View>
  );
}

function ContactRow({ icon, text }: { icon: ReactNode; text: string }) {
  return (
    <View style={styles.contact}>
      {icon}
      <Text selectable>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
  page: { gap: 10, padding: 16 },
  picture: { width: '100%', height: 120 },
  heading: { fontSize: 22, fontWeight: '700', textAlign: 'center', color: MALL_COLOR.ORANGE },
  yellow: { color: MALL_COLOR.YELLOW },
  invitation: { lineHeight: 19, textAlign: 'center', color: MALL_COLOR.SECONDARY_TEXT },
  contact: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  card: { gap: 10, marginTop: 6, padding: 12, borderRadius: 10, boxShadow: '0 1px 4px rgba(0,0,0,0.2)' },
  label: { fontSize: 11, color: MALL_COLOR.DARK },
  field: { height: 90, padding: 10, borderRadius: 8, textAlignVertical: 'top', backgroundColor: MALL_COLOR.LIGHT },
});

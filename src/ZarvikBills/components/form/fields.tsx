import { StyleSheet } from 'react-native';
import { CustomAmountInput, CustomTextInput } from '@/common/billsload/fields/inputs';
import { Text } from '@/common/Text';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import type { BillItemSettings } from '@/graphql/billsload/bills';
import { type FieldRule, getConvenienceFeeText, keepTyped, takesDigitsOnly, typingLimit } from './entryRules';
import { useTransactionVerify } from './TransactionVerifyContext';

interface AccountFieldProps {
  name: 'firstField' | 'secondField';
  rule: FieldRule;
  information?: string;
}

/** One of the two values by which a biller knows somebody. */
export function AccountField({ name, rule, information }: AccountFieldProps) {
  const { data, errorMessages, changeData } = useTransactionVerify();
  return (
    <CustomTextInput
      label={rule.label}
      information={information}
      value={data[name]}
      onChangeText={(text) => changeData({ [name]: keepTyped(text, rule) })}
      errorMessage={errorMessages[name]}
      keyboardType={takesDigitsOnly(rule) ? 'number-pad' : 'default'}
      maxLength={typingLimit(rule)}
      autoCorrect={false}
    />
  );
}

/** Where the receipt goes and how much is paid: the end of every form. */
export function EmailAndAmount({ billItemSettings }: { billItemSettings: BillItemSettings }) {
  const { data, errorMessages, changeData, changeAmount } = useTransactionVerify();
  const { providerServiceFee, systemServiceFee } = billItemSettings.commissionRateDetails ?? {};
  return (
    <>
      <CustomTextInput
        label="Email Address"
        value={data.emailAddress}
        onChangeText={(emailAddress) => changeData({ emailAddress })}
        errorMessage={errorMessages.emailAddress}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
      />
      <CustomAmountInput
        label="Payment Amount"
        value={data.amount}
        onChangeText={changeAmount}
        errorMessage={errorMessages.amount}
      />
      <Text style={styles.fees}>
        {getConvenienceFeeText({ convenienceFee: providerServiceFee, zarvikSeviceFee: systemServiceFee })}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  fees: { fontSize: SUPER_APP_THEME.FONT_SIZE.S, lineHeight: 16, marginTop: -8 },
});

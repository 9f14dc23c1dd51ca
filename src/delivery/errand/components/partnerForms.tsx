import { ChoiceField } from '@/delivery/booking/components/choiceForms';
import { ChoiceSheet, type ChoiceSheetProps } from '@/delivery/booking/components/Sheet';
import { useAppSelector } from '@/store';
import type { PartnerOrder, Tenant } from '../model/errandForm';

interface PartnerFormProps {
  value?: string;
  onPress: () => void;
}

export function PartnerBranchItemDescriptionForm({ value = '', onPress }: PartnerFormProps) {
  return <ChoiceField label="Service Type" placeholder="Select service type" value={value} onPress={onPress} />;
}

export function PartnerBranchTenantForm({ value = '', onPress }: PartnerFormProps) {
  return <ChoiceField label="Store" placeholder="Select store" value={value} onPress={onPress} />;
}

export function PartnerBranchItemDescriptionBottomSheet({
  partnerOrders,
  ...sheet
}: ChoiceSheetProps<PartnerOrder> & { partnerOrders: PartnerOrder[] }) {
  const cashFee = useAppSelector((state) => Math.trunc(Number(state.constants.cashOnDeliveryFee)) || 0);
  const choices = partnerOrders.map((order) => ({
    label: order.cargo.type,
    trailingText: `PHP ${Math.trunc(order.price) + cashFee}.00`,
    value: order,
  }));
  return <ChoiceSheet title="Select Service Type" height={400} choices={choices} {...sheet} />;
}

export function PartnerBranchTenantBottomSheet({
  tenants,
  ...sheet
}: ChoiceSheetProps<Tenant> & { tenants: Tenant[] }) {
  const choices = tenants.map((tenant) => ({ label: tenant.name, value: tenant }));
  return <ChoiceSheet title="Select Store" height={400} choices={choices} {...sheet} />;
}

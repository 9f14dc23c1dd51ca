import { StatusView } from '@/common/kit/StatusView';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';

export const ProhibitedItemsPlaceholder = () => <TicketPlaceholder text="Prohibited Items" />;

export const TermsPlaceholder = () => <TicketPlaceholder text="Terms and Conditions" />;

function TicketPlaceholder({ text }: { text: string }) {
  useClassicHeader('File a Ticket');
  return <StatusView message={text} />;
}

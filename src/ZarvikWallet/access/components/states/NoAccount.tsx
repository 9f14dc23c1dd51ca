import { APP_FLAVOR } from '@/buildInfo';
import { RiderNoAccount } from './RiderNoAccount';
import { RegistrationPage } from './registration';

/** For users without a wallet. They can only create one in the consumers' app. Riders can then link it here. */
export function NoAccount() {
  if (APP_FLAVOR !== 'C') return <RiderNoAccount />;
  return (
    <RegistrationPage
      title="Create Your Account"
      text="Enjoy the convenience of cashless transactions anytime, anywhere. Manage contactless payments fast and easy checkouts."
      mayApply
    />
  );
}

import { PROD } from '@/environment';
import * as analytics from '@/platform/analytics';

interface ScreenView {
  /** Such as "Payment Summary". */
  screenName: string;
  /** The sub-app, such as "Zarvik Bills". */
  screenClass: string;
}

export async function logScreenView({ screenName, screenClass }: ScreenView): Promise<void> {
  if (!PROD) return;
  await analytics.logScreenView({ screen_name: screenName, screen_class: screenClass });
}

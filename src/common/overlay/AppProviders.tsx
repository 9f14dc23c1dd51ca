import type { ReactNode } from 'react';
import { AlertProvider } from './AlertProvider';
import { OverlayHost } from './OverlayHost';
import { PromptProvider } from './PromptProvider';
import { PromptProviderGo } from './PromptProviderGo';
import { ZarvikAlertProvider } from './ZarvikAlertProvider';

/** Every alert and prompt of the app. Goes inside the store's provider and around everything that is shown. */
export function AppProviders({ children }: { children: ReactNode }) {
  return (
    <>
      <AlertProvider>
        <PromptProvider>
          <PromptProviderGo>
            <ZarvikAlertProvider>{children}</ZarvikAlertProvider>
          </PromptProviderGo>
        </PromptProvider>
      </AlertProvider>
      <OverlayHost />
    </>
  );
}

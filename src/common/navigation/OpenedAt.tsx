import { createContext, type ReactNode, useContext, useState } from 'react';
import { steadyNow } from '@/utils/steadyNow';

const Moment = createContext(0);

/** When the screen that this part belongs to was opened, by `steadyNow`, however late the part itself is drawn. */
export const useOpenedAt = () => useContext(Moment);

export function OpenedAt({ children }: { children: ReactNode }) {
  const [now] = useState(steadyNow);
  return <Moment value={now}>{children}</Moment>;
}

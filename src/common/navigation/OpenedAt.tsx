import { createContext, type ReactNode, useContext, useState } from 'react';

const Moment = createContext(0);

/** When the screen that this part belongs to was opened, in milliseconds, however late the part itself is drawn. */
export const useOpenedAt = () => useContext(Moment);

export function OpenedAt({ children }: { children: ReactNode }) {
  const [now] = useState(Date.now);
  return <Moment value={now}>{children}</Moment>;
}

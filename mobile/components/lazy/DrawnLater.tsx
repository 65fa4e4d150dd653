import { type ReactNode, useDeferredValue } from 'react';

interface DrawnLaterProps {
  /** Draws it at once after all. */
  isUrgent?: boolean | undefined;
  /** What has a place on the page keeps it meanwhile. */
  skeleton?: ReactNode;
  children: ReactNode;
}

/** Leaves out of the first frame what nobody can see in it, so that the rest shows sooner on a slow device. */
export const DrawnLater = ({ isUrgent = false, skeleton = null, children }: DrawnLaterProps) =>
  useDeferredValue(true, isUrgent) ? children : skeleton;

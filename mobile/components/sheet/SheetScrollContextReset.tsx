import { type ComponentType, Fragment, type ReactNode } from 'react';
import { Modal, ScrollView } from 'react-native';

/** The platform keeps its own way out of a surrounding list here, though its types don't tell. */
const { Context: ListContextReset = Fragment } = Modal as {
  Context?: ComponentType<{ children: ReactNode }>;
};

/** Lets lists inside a sheet scroll on their own, not as parts of a list on the screen below. */
export const SheetScrollContextReset = ({ children }: { children: ReactNode }) => (
  <ListContextReset>
    <ScrollView.Context.Provider value={null}>{children}</ScrollView.Context.Provider>
  </ListContextReset>
);

import { Fragment } from 'react';

/** The browser tells of its keyboard without a provider. */
export const KeyboardInsetProvider = Fragment;

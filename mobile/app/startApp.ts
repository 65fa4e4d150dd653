/** Runs the app. Its modules read the device's storage as they load, so they wait for the call. */
export const startApp = () => void require('./start');

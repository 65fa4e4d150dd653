/** Starts the app. Its modules read the device's storage while they load, so they load only now. */
export const startApp = () => void require('./start');

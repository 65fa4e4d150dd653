/** Up to Android 11 whoever looked for devices could tell where the phone is, so it asked for that. */
export const bluetoothPermissionsOf = (apiLevel: number) =>
  apiLevel >= 31
    ? (['android.permission.BLUETOOTH_SCAN', 'android.permission.BLUETOOTH_CONNECT'] as const)
    : (['android.permission.ACCESS_FINE_LOCATION'] as const);

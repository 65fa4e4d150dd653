/** Whether a picture's address is that of a photo. Drawn avatars, pets and placeholders are none. */
export const isRealPhotoUrl = (address: string | null | undefined): boolean =>
  Boolean(address) && !/\/revuru-avatars\/|\.svg(\?|$)|corvanta-placeholders/i.test(address ?? '');

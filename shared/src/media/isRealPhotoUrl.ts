/** Generated faces lie among other files, or below the address of the service that draws them. */
const isRevuruAvatarUrl = (address: string): boolean => /\/revuru-avatars\/|\/revurumaker\//.test(address);

/** Whether a picture's address is that of a photo. Drawn avatars, pets and placeholders are none. */
export const isRealPhotoUrl = (address: string | null | undefined): boolean =>
  Boolean(address) &&
  !isRevuruAvatarUrl(address ?? '') &&
  !/\.svg(\?|$)|corvanta-placeholders/i.test(address ?? '');

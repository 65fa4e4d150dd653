/** The little that people who don't build the app may read of the hidden menu, and its own translated words. */
export const HIDDEN_MENU: Readonly<Record<string, string>> = {
  'Version {version}': 'Versión {version}',
  'Enter a code': 'Ingresar un código',
  'Copy how it is made': 'Copiar cómo está hecha',
  Onboarding: 'Primeros pasos',
  Releases: 'Versiones',
  Design: 'Diseño',
  Lab: 'Laboratorio',
  Revoked: 'Revocado',
  'Active (a device)': 'Activo',
  'used {ago} (a device)': 'usado {ago}',
};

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
  'Invite not ready': 'La invitación aún no está lista',
  'Wait a moment while we finish loading your link.':
    'Espera un momento mientras terminamos de cargar tu enlace.',
  'Train with me on Corvanta: with this link we share workouts, programs and progress.':
    'Entrena conmigo en Corvanta: con este enlace compartimos entrenamientos, programas y avances.',
  'Active (a device)': 'Activo',
  'used {ago} (a device)': 'usado {ago}',
};

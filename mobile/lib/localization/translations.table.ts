import type { Locale } from './locales';

/** Each row has the English text, its Spanish, and its joke version. An empty joke version means the English text. */
const ROWS: readonly (readonly [english: string, spanish: string, elsewhere: string])[] = [
  ['Already have an account?', '¿Ya tienes una cuenta?', 'Already exist in this dimension?'],
  ['Back', 'Atrás', 'Retreat'],
  ['Check your email', 'Revisa tu correo', 'Check your email, the slow kind of portal'],
  ['Check your texts', 'Revisa tus mensajes', 'Check your pocket rectangle'],
  ['Code', 'Código', 'Code thingy'],
  ['Confirm', 'Confirmar', 'Yes, that one is me'],
  ['Create account', 'Crear cuenta', 'Spawn me'],
  ['Create an account', 'Crea una cuenta', 'Spawn a new you'],
  ['Create your account', 'Crea tu cuenta', 'Spawn a new you'],
  ['Email', 'Correo electrónico', ''],
  ['Email, phone, or username', 'Correo, teléfono o usuario', 'Any name you go by in this timeline'],
  [
    'Enter the 6-digit code we sent to {contact}.',
    'Escribe el código de 6 dígitos que enviamos a {contact}.',
    'We flung 6 digits at {contact}. Catch them.',
  ],
  ['Forgot password?', '¿Olvidaste tu contraseña?', 'Brain wiped?'],
  ['Handle', 'Usuario', 'Alias'],
  ['Hide password', 'Ocultar contraseña', 'Hide the evidence'],
  [
    'If {contact} has an account, a 6-digit code is on its way.',
    'Si {contact} tiene una cuenta, el código de 6 dígitos va en camino.',
    'If {contact} exists here, 6 digits are inbound.',
  ],
  ['New here?', '¿Eres nuevo?', 'New to this dimension?'],
  ['Password', 'Contraseña', 'Secret noise'],
  ['Phone number', 'Número de teléfono', ''],
  ['Send again in {seconds}s', 'Reenviar en {seconds} s', 'Portal recharging: {seconds}s'],
  ['Send it again', 'Enviar de nuevo', 'Fling it again'],
  ['Show password', 'Mostrar contraseña', 'Show the evidence'],
  ['Sign in', 'Iniciar sesión', 'Beam me in'],
  ['Sign in by text', 'Entrar con un mensaje', 'Beam in by text'],
  ['Text me a code', 'Envíame un código', 'Fling me a code'],
  ['Text me a code instead', 'Mejor envíame un código', 'Fling me a code instead'],
  ['Use a phone number instead', 'Usar un número de teléfono', ''],
  ['Use an email address instead', 'Usar un correo electrónico', ''],

  [
    'Enter your email, phone, or username and your password.',
    'Escribe tu correo, teléfono o usuario y tu contraseña.',
    'Two boxes. Both want words.',
  ],
  [
    'Complete all required fields before creating your account.',
    'Completa todos los campos para crear tu cuenta.',
    'Half a person cannot be spawned. Fill in the rest.',
  ],
  ['Choose an available handle.', 'Elige un usuario disponible.', 'Another you already took that alias.'],
  [
    'Choose an available handle and email address.',
    'Elige un usuario y un correo disponibles.',
    'Another you already uses that address.',
  ],
  [
    'That phone number already has an account. Try logging in instead.',
    'Ese número ya tiene una cuenta. Intenta iniciar sesión.',
    'That number already has a you. Try being them.',
  ],
  [
    'Use 3 to 30 letters, digits, dots or underscores, and at least one letter.',
    'Usa de 3 a 30 letras, números, puntos o guiones bajos, y al menos una letra.',
    '',
  ],
  ['Enter a valid email address.', 'Escribe un correo válido.', ''],
  [
    'Enter a phone number, with its country code if it is abroad.',
    'Escribe un número de teléfono, con el código del país si es del extranjero.',
    '',
  ],
  ['Use at least {count} characters.', 'Usa al menos {count} caracteres.', 'At least {count} squiggles.'],
  ['Enter the code we sent you.', 'Escribe el código que te enviamos.', ''],
  [
    'A new code is on its way by text.',
    'Va en camino un código nuevo por mensaje.',
    'More digits inbound, by text.',
  ],
  [
    'A new code is on its way by email.',
    'Va en camino un código nuevo por correo.',
    'More digits inbound, by email.',
  ],
  [
    "SMS isn't working right now. Please use email instead.",
    'Los mensajes no funcionan por ahora. Usa tu correo.',
    '',
  ],
  [
    "We couldn't resend the code. Please try again.",
    'No pudimos reenviar el código. Inténtalo de nuevo.',
    '',
  ],
  [
    "We couldn't text you a code. Please try again.",
    'No pudimos enviarte un código. Inténtalo de nuevo.',
    '',
  ],
  [
    "We couldn't reach Corvanta. Check your connection and try again.",
    'No pudimos conectar con Corvanta. Revisa tu conexión e inténtalo de nuevo.',
    'The portal is closed. Check your connection and try again.',
  ],
  [
    'That took too long to respond. Please try again.',
    'La respuesta tardó demasiado. Inténtalo de nuevo.',
    '',
  ],
  [
    'Something went wrong on our end. Please try again in a moment.',
    'Algo falló de nuestro lado. Inténtalo en un momento.',
    'We broke something. Give us a moment.',
  ],
  [
    "Those login details aren't right. Please check them and try again.",
    'Esos datos no son correctos. Revísalos e inténtalo de nuevo.',
    'Wrong you. Please check and try again.',
  ],
  [
    'That code is incorrect or has expired.',
    'Ese código es incorrecto o ya venció.',
    'Those digits are from a dead timeline.',
  ],
  [
    'That code is incorrect or has expired. Request a new one and try again.',
    'Ese código es incorrecto o ya venció. Pide uno nuevo e inténtalo de nuevo.',
    '',
  ],
];

const table = (column: 1 | 2) =>
  new Map(ROWS.flatMap((row) => (row[column] ? [[row[0], row[column]] as const] : [])));

export const TRANSLATIONS: Record<Exclude<Locale, 'en-US'>, ReadonlyMap<string, string>> = {
  'es-MX': table(1),
  'en-C137': table(2),
};

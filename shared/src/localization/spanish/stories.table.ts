/** Friends' photos of the last day, and one's own archive of them. */
export const STORIES: Readonly<Record<string, string>> = {
  'Your story': 'Tu historia',
  Story: 'Historia',
  'Story of {name}': 'Historia de {name}',
  'New story of {name}': 'Historia nueva de {name}',
  'Story of {name}, seen': 'Historia de {name}, ya vista',
  '{name}, {number} of {count}': '{name}, {number} de {count}',
  Previous: 'Anterior',
  'View profile: {name}': 'Ver el perfil: {name}',
  'This can’t be shown right now.': 'Esto no se puede mostrar ahora.',
  'Write a message': 'Escribe un mensaje',
  Sent: 'Enviado',
  'Not sent. Check your connection and try again.': 'No se envió. Revisa tu conexión e inténtalo de nuevo.',

  'Seen by': 'Vista por',
  'Nobody yet': 'Nadie todavía',
  '1 viewer': '1 persona la vio',
  '{count} viewers': '{count} personas la vieron',
  'High-fived from the feed': 'Chocó los cinco desde las novedades',

  'Hide from your story': 'Ocultar de tu historia',
  'Show in your story': 'Mostrar en tu historia',
  'Hidden from your story': 'Oculta de tu historia',
  'It stays in the feed and in your archive.': 'Se queda en las novedades y en tu archivo.',
  'Open the workout': 'Abrir el entrenamiento',
  'Open the activity': 'Abrir la actividad',
  'Delete photo': 'Borrar foto',
  'Delete video': 'Borrar video',
  'Delete this photo?': '¿Borrar esta foto?',
  'Delete this video?': '¿Borrar este video?',
  'It is taken off the workout itself and off its cover, on all your devices.':
    'Se quita del entrenamiento mismo y de su portada, en todos tus dispositivos.',
  'It is taken off the activity itself, on all your devices.':
    'Se quita de la actividad misma, en todos tus dispositivos.',
  'Couldn’t update your story. Check your connection and try again.':
    'No se pudo actualizar tu historia. Revisa tu conexión e inténtalo de nuevo.',
  'Couldn’t delete this photo. Check your connection and try again.':
    'No se pudo borrar esta foto. Revisa tu conexión e inténtalo de nuevo.',
  'Couldn’t delete this video. Check your connection and try again.':
    'No se pudo borrar este video. Revisa tu conexión e inténtalo de nuevo.',

  'You answered their story': 'Respondiste a su historia',
  'Answered your story': 'Respondió a tu historia',
  'View photos': 'Ver fotos',
  'Open the story': 'Abrir la historia',
  'The picture is gone': 'La imagen ya no está',
  'This story is over': 'Esta historia ya terminó',
  'The story could not be read': 'No se pudo leer la historia',

  'Save to your photos': 'Guardar en tus fotos',
  Download: 'Descargar',
  'Your story was saved to your photos.': 'Tu historia se guardó en tus fotos.',
  'Your story is among your downloads.': 'Tu historia está entre tus descargas.',
  'Permission needed': 'Se necesita permiso',
  'Allow photo access in Settings to save your story.':
    'Permite el acceso a tus fotos en Configuración para guardar tu historia.',
  'Couldn’t save': 'No se pudo guardar',
  'We couldn’t save your story. Please try again.': 'No pudimos guardar tu historia. Inténtalo de nuevo.',

  'Story archive': 'Archivo de historias',
  'Only you · View and save your past stories': 'Solo tú · Mira y guarda tus historias pasadas',
  '{count} photos and videos': '{count} fotos y videos',
  'No stories yet': 'Todavía no hay historias',
  'Add a photo to a workout or an activity. It is a story for a day, and it stays here for you.':
    'Agrega una foto a un entrenamiento o a una actividad. Es una historia durante un día, y aquí se queda para ti.',
  'Your stories could not be read': 'No se pudieron leer tus historias',
};

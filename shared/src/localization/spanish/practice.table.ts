/** How coaches set up their practice. */
export const PRACTICE: Readonly<Record<string, string>> = {
  'Somebody has saved other answers since you began, perhaps you on another phone.':
    'Alguien guardó otras respuestas desde que empezaste, quizá tú en otro teléfono.',
  'Watch the welcome again': 'Ver otra vez la bienvenida',
  'Search your questionnaires': 'Buscar en tus cuestionarios',
  'Checking with Stripe…': 'Preguntando a Stripe…',
  'What you wrote last hasn’t been sent. It stays on this phone, and you can read it here.':
    'Lo último que escribiste no se envió. Se queda en este teléfono y aquí lo puedes leer.',
  'This video can’t be read. Choose another one.': 'Este video no se puede leer. Elige otro.',
  'Record one now': 'Grabar uno ahora',
  'Record a new one': 'Grabar uno nuevo',
  'Demo clients removed': 'Se quitaron los clientes de prueba',
  'Four good weeks, and answers every question': 'Cuatro buenas semanas, y contesta todo',
  'Began well, and has gone quiet': 'Empezó bien, y se ha quedado en silencio',
  'Started two days ago': 'Empezó hace dos días',
  'Try it with demo clients': 'Pruébalo con clientes de prueba',
  'Three made-up people with four weeks behind them': 'Tres personas inventadas con cuatro semanas de datos',
  'Write your welcome': 'Escribe tu bienvenida',
  'It greets everybody who begins with you': 'Recibe a quien empieza contigo',
  'Fill your library': 'Llena tu biblioteca',
  'Write a plan once, and give it to many': 'Escribe un plan una vez y dáselo a muchos',
  'Connect Stripe, and set your price': 'Conecta Stripe y pon tu precio',
  'Invite your first client': 'Invita a tu primer cliente',
  'By your link, a username or email': 'Con tu enlace, un usuario o un correo',
  'This video is larger than {count} MB. Choose a shorter one.':
    'Este video pesa más de {count} MB. Elige uno más corto.',
  'Choose a video.': 'Elige un video.',
  'This video is longer than a minute. Choose a shorter one.':
    'Este video dura más de un minuto. Elige uno más corto.',
  'Couldn’t add the demo clients. Try again.':
    'No se pudieron agregar los clientes de prueba. Inténtalo de nuevo.',
  'Couldn’t remove the demo clients. Try again.':
    'No se pudieron quitar los clientes de prueba. Inténtalo de nuevo.',
  'The upload did not finish.': 'El envío no terminó.',
  'Couldn’t upload that video. Try again.': 'No se pudo enviar el video. Inténtalo de nuevo.',
  'Couldn’t load your setup': 'No se pudo cargar tu configuración',
  'Demo clients': 'Clientes de prueba',
  'Made-up people to try everything with. Nobody else sees them.':
    'Personas inventadas para probarlo todo. Nadie más las ve.',
  'The demo clients could not be loaded': 'No se pudieron cargar los clientes de prueba',
  'Add {name}': 'Agregar a {name}',
  'Add all three': 'Agregar a los tres',
  'Remove them all': 'Quitar a todos',
  'Remove the demo clients?': '¿Quitar los clientes de prueba?',
  'What you planned, noted and wrote for them goes, too. You can add them anew at any time.':
    'También se va lo que planeaste, anotaste y les escribiste. Puedes volver a agregarlos cuando quieras.',
  'Couldn’t remove the video. Try again.': 'No se pudo quitar el video. Inténtalo de nuevo.',
  'New clients see it on your page.': 'Tus clientes lo ven en tu página.',
  'Your video is being made ready for all phones …': 'Tu video se prepara para todos los teléfonos …',
  'This video can’t be played. Choose another one.': 'Este video no se puede reproducir. Elige otro.',
  'Change your welcome video': 'Cambiar tu video de bienvenida',
  'Add a welcome video': 'Agrega un video de bienvenida',
  'Half a minute is enough: who you are, and what comes first.':
    'Con medio minuto basta: quién eres y qué viene primero.',
  'Your welcome video': 'Tu video de bienvenida',
  'Choose another video': 'Elegir otro video',
  'Your video is on its way': 'Tu video va en camino',
  'Making your video smaller': 'Haciendo tu video más ligero',
  'You can leave this page. Keep the app open until it has arrived.':
    'Puedes salir de esta página. Deja la app abierta hasta que llegue.',
  'Adding your demo clients…': 'Agregando tus clientes de prueba…',
  '{done} of {count} done': '{done} de {count} listos',
  'Hide these steps': 'Ocultar estos pasos',
  'Your clients, squads, library and setup.': 'Tus clientes, equipos, biblioteca y configuración.',
};

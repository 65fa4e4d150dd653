/** What the stars and some made-up people say about somebody's age. */
export const STARS: Readonly<Record<string, string>> = {
  '“{quote}”': '“{quote}”',
  '{author}, {role}': '{author}, {role}',
  'There is no health data on this device. Open the app on your phone to connect it there.':
    'En este dispositivo no hay datos de salud. Abre la app en tu teléfono para conectarlos ahí.',
  'Time traveler detected. Please do not deadlift before inventing the barbell.':
    'Viajero del tiempo detectado. Por favor, nada de peso muerto antes de inventar la barra.',
  'chronology compliance team': 'equipo de cumplimiento cronológico',
  'Officially timeless. The dinosaurs asked for your mobility routine.':
    'Oficialmente eterno. Los dinosaurios pidieron tu rutina de movilidad.',
  'prehistoric sports scientist': 'ciencias del deporte prehistórico',
  'Age is only the number of warm-ups you have already done.':
    'La edad es solo el número de calentamientos que ya hiciste.',
  'keeper of the foam roller': 'guardián del rodillo de espuma',
  'Your rest days are called recess.': 'Tus días de descanso se llaman recreo.',
  'playground physics': 'física del patio de juegos',
  'You already do more squats a day than most adults do in a month.':
    'Ya haces más sentadillas al día que la mayoría de los adultos en un mes.',
  'unpaid movement expert': 'experto en movimiento sin sueldo',
  'Carbs before bed? Ask your mum.': '¿Carbohidratos antes de dormir? Pregúntale a tu mamá.',
  'snack approval board': 'comité de aprobación de botanas',
  'The floor is lava. Great footwork.': 'El piso es lava. Gran juego de pies.',
  'living room safety': 'seguridad de la sala',
  'Too young for a gym card, just right for a tree.':
    'Muy joven para una credencial del gimnasio, perfecto para un árbol.',
  'branch manager': 'gerente de ramas',
  'You recover overnight. The rest of us are taking notes.':
    'Te recuperas en una noche. Los demás estamos tomando apuntes.',
  'department of sore knees': 'departamento de rodillas adoloridas',
  'Learn the hinge now. Your back writes thank-you letters in twenty years.':
    'Aprende la bisagra ahora. En veinte años tu espalda te manda cartas de agradecimiento.',
  'postal service': 'servicio postal',
  'Still growing. So is your squat.': 'Sigues creciendo. Tu sentadilla también.',
  'vertical affairs': 'asuntos verticales',
  'Homework first, then heavy work.': 'Primero la tarea, luego el trabajo pesado.',
  'maths and front squats': 'matemáticas y sentadilla frontal',
  'Your joints make no sound at all. Enjoy the silence.':
    'Tus articulaciones no hacen ningún ruido. Disfruta el silencio.',
  'acoustics lab': 'laboratorio de acústica',
  'You can train after four hours of sleep. That is not a challenge.':
    'Puedes entrenar con cuatro horas de sueño. No es un reto.',
  'night shift supervisor': 'supervisión del turno de noche',
  'Instant noodles are a phase. Deadlifts are for life.':
    'La sopa instantánea es una etapa. El peso muerto es para siempre.',
  'dormitory cuisine': 'cocina de dormitorio',
  'Peak confidence, borrowed belt.': 'Confianza al máximo, cinturón prestado.',
  'mirror inspector': 'inspección de espejos',
  'Your warm-up is walking in. Try adding one more thing.':
    'Tu calentamiento es entrar caminando. Prueba a agregar una cosa más.',
  'first five minutes': 'primeros cinco minutos',
  'Old enough to know better, young enough to do it twice.':
    'Con edad para saberlo mejor y juventud para hacerlo dos veces.',
  'second helpings': 'segundas porciones',
  'This is the age at which people buy a kettlebell as a doorstop. Be different.':
    'A esta edad la gente compra una pesa rusa para detener la puerta. Sé diferente.',
  'home decoration': 'decoración del hogar',
  'Your spine has started reading its messages. Reply with rows.':
    'Tu columna empezó a leer sus mensajes. Contesta con remos.',
  'back office': 'oficina de atrás',
  'Adulthood is mostly carrying things in one trip. Train for it.':
    'Ser adulto es, sobre todo, cargar todo en un solo viaje. Entrena para eso.',
  'grocery logistics': 'logística del súper',
  'Strong enough to help friends move. Sorry.': 'Con fuerza suficiente para ayudar en mudanzas. Lo sentimos.',
  'third floor': 'tercer piso',
  'You said "just one more set" and meant it. Beautiful.':
    'Dijiste «solo una serie más» y era en serio. Qué belleza.',
  'time perception': 'percepción del tiempo',
  'You now have opinions about chairs. That is core training.':
    'Ya tienes opiniones sobre sillas. Eso es entrenar el centro del cuerpo.',
  'seating committee': 'comité de asientos',
  'Thirty is just two strong fifteens.': 'Treinta son solo dos quinces bien fuertes.',
  'applied arithmetic': 'aritmética aplicada',
  'Your prime began today. It also begins tomorrow.': 'Tu mejor época empezó hoy. Mañana también empieza.',
  'calendar maintenance': 'mantenimiento del calendario',
  'A nap is a supplement. The only one that works.': 'Una siesta es un suplemento. El único que funciona.',
  'horizontal studies': 'estudios horizontales',
  'You pulled something while sneezing. Welcome to the stretching club.':
    'Te jalaste algo al estornudar. Te damos la bienvenida al club del estiramiento.',
  'membership desk': 'mesa de inscripciones',
  'Old enough to read the program, wise enough to follow it.':
    'Con edad para leer el programa y sabiduría para seguirlo.',
  'planning department': 'departamento de planeación',
  'Your knees predict the weather. Teach them to predict records.':
    'Tus rodillas pronostican el clima. Enséñales a pronosticar récords.',
  'joint forecast': 'pronóstico articular',
  'Excellent vintage. Full body, long finish.': 'Excelente cosecha. Mucho cuerpo, final largo.',
  'protein cellar': 'cava de proteínas',
  'You own more charging cables than excuses. Keep it so.':
    'Tienes más cables para cargar que pretextos. Que siga así.',
  'energy balance': 'balance de energía',
  'The stairs called. They would like a rematch.': 'Llamaron las escaleras. Quieren la revancha.',
  'vertical transport': 'transporte vertical',
  'Forty is when the warm-up becomes the best part.':
    'A los cuarenta, el calentamiento se vuelve la mejor parte.',
  'temperature control': 'control de temperatura',
  'You have outlasted three fitness crazes. You are the craze now.':
    'Sobreviviste a tres modas del ejercicio. Ahora la moda eres tú.',
  'museum of machines': 'museo de aparatos',
  'Half of strength is showing up. The other half is also showing up.':
    'La mitad de la fuerza es presentarse. La otra mitad también.',
  'attendance office': 'oficina de asistencia',
  'Your back has filed a request for more deadlifts.':
    'Tu espalda presentó una solicitud de más peso muerto.',
  'spinal paperwork': 'trámites de la columna',
  'Experienced. Seasoned. Slightly salted after cardio.':
    'Con experiencia. Con sazón. Con un toque de sal después del cardio.',
  'pans and plans': 'sartenes y planes',
  'Muscles do not know your birthday. Do not tell them.':
    'Los músculos no saben cuándo cumples años. No les digas.',
  'need-to-know basis': 'información reservada',
  'You make that noise when you sit down. Now make it with a barbell.':
    'Haces ese ruido al sentarte. Ahora hazlo con una barra.',
  'low brass section': 'sección de metales graves',
  'Reading glasses on, personal record read.': 'Lentes para leer puestos, récord personal leído.',
  'small print': 'letra chica',
  'Midlife is a great time for a heavy vehicle. Try the sled.':
    'La mitad de la vida es buen momento para un vehículo pesado. Prueba el trineo.',
  'two-wheel alternative': 'alternativa a las dos ruedas',
  'Strength ages like cheese: better, and with character.':
    'La fuerza envejece como el queso: mejor y con carácter.',
  'dairy performance': 'rendimiento lácteo',
  'Half a century of reps. Next set in ninety seconds.':
    'Medio siglo de repeticiones. La siguiente serie, en noventa segundos.',
  'interval bureau': 'agencia de intervalos',
  'Every squat is a chair you will never need help from.':
    'Cada sentadilla es una silla de la que nunca necesitarás ayuda para pararte.',
  'furniture relations': 'relaciones con los muebles',
  'Your bones asked for weights. In writing.': 'Tus huesos pidieron pesas. Por escrito.',
  'structural engineering': 'ingeniería estructural',
  'Fifty looks exactly like whatever you bench.':
    'Los cincuenta se ven exactamente como lo que levantas en banca.',
  'reflection services': 'servicio de reflejos',
  'You remember music with instruments. Play it loud and lift.':
    'Te acuerdas de la música con instrumentos. Ponla fuerte y levanta.',
  'ninety beats a minute': 'noventa pulsos por minuto',
  'Retirement is just an unlimited gym pass.': 'La jubilación es solo un pase ilimitado al gimnasio.',
  'leisure accounting': 'contabilidad del ocio',
  'Outlift the grandchildren once. Mention it forever.':
    'Levanta más que tus nietos una vez. Menciónalo para siempre.',
  'family records': 'récords familiares',
  'Balance first. Bragging second.': 'Primero el equilibrio. Luego la presunción.',
  'one leg at a time': 'una pierna a la vez',
  'You have earned the good parking space. Take the far one.':
    'Te ganaste el buen lugar de estacionamiento. Toma el más lejano.',
  'step surplus': 'excedente de pasos',
  'Sixty is the new warm-up weight.': 'Los sesenta son el nuevo peso de calentamiento.',
  'inflation desk': 'mesa de la inflación',
  'People ask for your secret. Tell them it is leg day.':
    'La gente te pregunta tu secreto. Diles que es el día de pierna.',
  'lower body archives': 'archivo del tren inferior',
  'Carry your own shopping. Accept the applause.': 'Carga tus propias compras. Acepta el aplauso.',
  'mystery groceries': 'misterios del súper',
  'Getting up from the floor is an event. You are in the finals.':
    'Levantarse del piso es un evento. Estás en la final.',
  'ground affairs': 'asuntos del suelo',
  'Your doctor has started asking you questions.': 'Tu médico empezó a hacerte preguntas a ti.',
  'waiting room': 'sala de espera',
  'Slow is smooth, smooth is strong, strong is you.': 'Lento es suave, suave es fuerte, y fuerte eres tú.',
  'four seconds down': 'cuatro segundos hacia abajo',
  'You have rested between sets since before there were sets.':
    'Descansas entre series desde antes de que hubiera series.',
  'long intervals': 'intervalos largos',
  'The gym named a corner after you. It is the sunny one.':
    'El gimnasio le puso tu nombre a una esquina. La del sol.',
  'plaque polishing': 'pulido de placas',
  'Every rep is a record nobody else dares to try.':
    'Cada repetición es un récord que nadie más se atreve a intentar.',
  'unofficial records': 'récords no oficiales',
  'You are not old. You are well periodised.': 'No tienes muchos años. Tienes una buena periodización.',
  macrocycles: 'macrociclos',
  'Candles on your cake count as cardio.': 'Las velas de tu pastel cuentan como cardio.',
  'fire safety': 'protección civil',
  "It says right here you're gonna be...": 'Aquí dice que vas a estar...',
  'SWOL ASF': 'FORTÍSIMO',
};

/** How each exercise of the catalogue is done, by its code, step by step. */
export const EXERCISE_STEPS: Readonly<Record<string, readonly string[]>> = {
  'BARBELL.BENCH.PRESS': [
    'Acuéstate con los ojos bajo la barra, los pies bien apoyados y los omóplatos juntos.',
    'Baja la barra a la mitad del pecho, con los codos a unos 45 grados del cuerpo.',
    'Empuja hasta estirar los brazos.',
  ],
  'BARBELL.SQUAT': [
    'Apoya la barra en la parte alta de la espalda y separa los pies al ancho de los hombros, con las puntas un poco hacia fuera.',
    'Siéntate entre los talones hasta que la cadera quede a la altura de las rodillas o más abajo.',
    'Sube empujando con el centro de los pies, pecho y cadera a la vez.',
  ],
  'BARBELL.DEADLIFT': [
    'Párate con la barra sobre el centro de los pies y tómala justo por fuera de las piernas.',
    'Sube el pecho hasta que la espalda quede recta y los brazos tensos.',
    'Empuja el suelo y levántate con la barra cerca de las piernas.',
    'Bájala llevando primero la cadera hacia atrás.',
  ],
  'PUSH-UP': [
    'Pon las manos un poco más abiertas que los hombros y forma una línea recta de la cabeza a los talones.',
    'Baja hasta que el pecho quede justo sobre el suelo.',
    'Empuja el suelo sin dejar caer la cadera.',
  ],
  'PULL-UP': [
    'Cuélgate de la barra con las palmas hacia delante y las manos un poco más abiertas que los hombros.',
    'Lleva los codos hacia abajo hasta que la barbilla pase la barra.',
    'Baja hasta estirar los brazos.',
  ],
  'LAT.PULLDOWN': [
    'Siéntate con los muslos bajo el cojín y toma la barra más abierta que los hombros.',
    'Llévala a la parte alta del pecho, con los codos hacia el suelo.',
    'Déjala subir despacio hasta estirar los brazos.',
  ],
  'DUMBBELL.CURL': [
    'Párate con las mancuernas a los lados y las palmas hacia delante.',
    'Dobla los codos sin adelantarlos hasta que las pesas lleguen a los hombros.',
    'Bájalas despacio hasta estirar los brazos.',
  ],
  'DUMBBELL.BENCH.PRESS': [
    'Acuéstate con una mancuerna sobre cada hombro y las palmas hacia los pies.',
    'Bájalas a los lados del pecho hasta sentir un estiramiento.',
    'Empuja hacia arriba y un poco hacia dentro sin que las pesas se toquen.',
  ],
  PLANK: [
    'Apóyate en los antebrazos y las puntas de los pies, con los codos bajo los hombros.',
    'Forma una línea recta de la cabeza a los talones y aprieta los glúteos.',
    'Respira parejo y para cuando la cadera empiece a caer.',
  ],
  'LATERAL.RAISE': [
    'Párate con las mancuernas a los lados y los codos apenas doblados.',
    'Sube los brazos a los lados hasta la altura de los hombros, guiando con los codos.',
    'Bájalos despacio.',
  ],
  'ROMANIAN.DEADLIFT': [
    'Párate con la barra en los muslos y las rodillas un poco dobladas.',
    'Lleva la cadera hacia atrás y desliza la barra por las piernas hasta sentir tensos los isquiotibiales.',
    'Lleva la cadera hacia delante para levantarte.',
  ],
  'DUMBBELL.SHOULDER.PRESS': [
    'Siéntate o párate derecho con las mancuernas a la altura de las orejas.',
    'Empújalas hacia arriba hasta estirar los brazos.',
    'Bájalas despacio a donde empezaste.',
  ],
  'DUMBBELL.ROW': [
    'Apoya una mano y una rodilla en un banco y deja colgar la mancuerna de la otra mano.',
    'Llévala a la cadera con el codo cerca del cuerpo.',
    'Bájala hasta estirar el brazo y cambia de lado después de la serie.',
  ],
  'TRICEPS.PUSHDOWN': [
    'Párate frente a una polea alta con los codos a los lados.',
    'Empuja la barra hacia abajo hasta estirar los brazos.',
    'Déjala subir hasta que los antebrazos queden un poco por encima de la horizontal.',
  ],
  'BARBELL.OVERHEAD.PRESS': [
    'Sostén la barra en las clavículas, con las manos justo por fuera de los hombros, y aprieta los glúteos.',
    'Empújala recta hacia arriba, moviendo un poco la cabeza hacia atrás para que pase.',
    'Termina con la barra sobre el centro de los pies y bájala igual.',
  ],
  'LEG.PRESS': [
    'Pon los pies al ancho de los hombros en el centro de la plataforma.',
    'Dobla las rodillas hasta que los muslos se acerquen al abdomen, con la espalda baja en el respaldo.',
    'Empuja la plataforma sin bloquear las rodillas de golpe.',
  ],
  'INCLINE.DUMBBELL.BENCH.PRESS': [
    'Pon el banco a unos 30 grados y sostén las mancuernas sobre los hombros.',
    'Bájalas a los lados del pecho superior, con los codos un poco pegados.',
    'Empuja hasta estirar los brazos.',
  ],
  'SEATED.CABLE.ROW': [
    'Siéntate derecho con los pies en la plataforma y las rodillas un poco dobladas.',
    'Lleva el agarre al abdomen y junta los omóplatos.',
    'Déjalo ir hacia delante hasta estirar los brazos, sin redondear la espalda.',
  ],
  'HAMMER.CURL': [
    'Sostén las mancuernas con las palmas enfrentadas.',
    'Súbelas sin girar las muñecas.',
    'Bájalas despacio.',
  ],
  'BARBELL.ROW': [
    'Inclínate desde la cadera con la espalda recta y la barra colgando de los brazos.',
    'Llévala a las costillas bajas, con los codos cerca del cuerpo.',
    'Bájala sin redondear la espalda.',
  ],
  'BARBELL.HIP.THRUST': [
    'Apoya la parte alta de la espalda en un banco, con la barra acolchada sobre la cadera.',
    'Sube la cadera hasta que el cuerpo quede horizontal de los hombros a las rodillas.',
    'Aguanta un momento con la barbilla metida y baja.',
  ],
  RUNNING: [
    'Empieza tan despacio que puedas platicar.',
    'Da pasos cortos y rápidos que caigan debajo del cuerpo.',
    'Baja el ritmo los últimos minutos.',
  ],
  'LEG.EXTENSION': [
    'Siéntate con las rodillas en el borde del asiento y el cojín justo encima de los pies.',
    'Estira las piernas y aguanta un momento.',
    'Baja el peso despacio.',
  ],
  'BULGARIAN.SPLIT.SQUAT': [
    'Párate a un paso largo delante de un banco y pon encima el empeine de un pie.',
    'Baja hasta que el muslo de delante quede horizontal.',
    'Sube empujando con el pie de delante y cambia de pierna después de la serie.',
  ],
  'DUMBBELL.ROMANIAN.DEADLIFT': [
    'Párate con las mancuernas delante de los muslos.',
    'Lleva la cadera hacia atrás con la espalda recta hasta sentir tensos los isquiotibiales.',
    'Levántate llevando la cadera hacia delante.',
  ],
  'INCLINE.BARBELL.BENCH.PRESS': [
    'Pon el banco a unos 30 grados y acuéstate con los omóplatos juntos.',
    'Baja la barra justo debajo de las clavículas.',
    'Empújala recta sobre los hombros.',
  ],
  'BARBELL.CURL': [
    'Sostén la barra al ancho de los hombros con las palmas hacia delante.',
    'Súbela con los codos quietos a los lados.',
    'Bájala despacio sin echarte hacia atrás.',
  ],
  'CHIN-UP': [
    'Cuélgate de la barra con las palmas hacia ti y las manos al ancho de los hombros.',
    'Sube hasta que la barbilla pase la barra.',
    'Baja despacio hasta estirar los brazos.',
  ],
  'SEATED.LEG.CURL': [
    'Siéntate con el cojín detrás de los tobillos y los muslos sujetos.',
    'Lleva los talones bajo el asiento.',
    'Déjalos subir despacio.',
  ],
  'CHEST.DIP': [
    'Sostente con los brazos estirados e inclínate un poco hacia delante.',
    'Baja hasta que los hombros queden a la altura de los codos.',
    'Sube hasta estirar los brazos sin balancearte.',
  ],
  'ROPE.PUSHDOWN': [
    'Sostén los extremos de la cuerda con los codos a los lados.',
    'Empuja hacia abajo y separa los extremos al final.',
    'Deja subir la cuerda despacio.',
  ],
  CRUNCH: [
    'Acuéstate boca arriba con las rodillas dobladas y las manos en las sienes.',
    'Despega los hombros del suelo enrollándote.',
    'Bájalos despacio sin apoyar la cabeza.',
  ],
  'STANDING.CALF.RAISE': [
    'Párate con la parte delantera de los pies en el escalón y los talones libres.',
    'Ponte de puntas lo más alto que puedas.',
    'Baja los talones despacio por debajo del escalón.',
  ],
  'FACE.PULL': [
    'Pon una cuerda a la altura de la cara y da pasos atrás hasta estirar los brazos.',
    'Jala la cuerda hacia la frente separando los extremos.',
    'Termina con las manos junto a las orejas y regresa despacio.',
  ],
  'BODYWEIGHT.SQUAT': [
    'Párate con los pies al ancho de los hombros y las puntas un poco hacia fuera.',
    'Siéntate hacia atrás como en una silla baja, con los brazos al frente.',
    'Levántate empujando con todo el pie.',
  ],
  'DUMBBELL.LUNGE': [
    'Párate con las mancuernas a los lados.',
    'Da un paso largo al frente y baja la rodilla de atrás hacia el suelo.',
    'Empuja con el pie de delante para levantarte y cambia de pierna.',
  ],
  'MACHINE.CHEST.PRESS': [
    'Ajusta el asiento para que los agarres queden a media altura del pecho.',
    'Empújalos al frente hasta casi estirar los brazos.',
    'Déjalos regresar despacio sin soltar el peso.',
  ],
  'GOBLET.SQUAT': [
    'Sostén una mancuerna o pesa rusa frente al pecho con las dos manos.',
    'Baja hasta que los codos queden entre las rodillas.',
    'Levántate sin inclinarte hacia delante.',
  ],
  'SKULL.CRUSHER': [
    'Acuéstate en un banco y sostén la barra sobre el pecho.',
    'Dobla solo los codos y baja la barra justo detrás de la frente.',
    'Estira los brazos otra vez.',
  ],
  'KETTLEBELL.SWING': [
    'Inclínate desde la cadera y balancea la pesa rusa hacia atrás entre las piernas.',
    'Lanza la cadera al frente para que la pesa flote hasta el pecho.',
    'Déjala caer entre las piernas y sigue.',
  ],
  'LYING.LEG.CURL': [
    'Acuéstate boca abajo con el cojín justo encima de los talones.',
    'Lleva los talones hacia los glúteos sin levantar la cadera.',
    'Bájalos despacio.',
  ],
  'TREADMILL.RUNNING': [
    'Ponte el clip de seguridad y empieza caminando.',
    'Sube la velocidad poco a poco. Una ligera inclinación se siente como correr afuera.',
    'Baja a ritmo de caminata antes de bajarte.',
  ],
  BURPEE: [
    'Baja en cuclillas, pon las manos en el suelo y salta con los pies hacia atrás.',
    'Baja el pecho al suelo y empuja hacia arriba.',
    'Regresa los pies de un salto, levántate y salta con los brazos arriba.',
  ],
  'PEC.DECK.FLY': [
    'Siéntate derecho con la espalda en el respaldo y los codos a la altura del pecho.',
    'Junta los agarres frente a ti y aprieta un momento.',
    'Abre despacio hasta sentir un estiramiento.',
  ],
  'OVERHEAD.TRICEPS.EXTENSION': [
    'Sostén una mancuerna sobre la cabeza con las dos manos.',
    'Bájala detrás de la cabeza con los codos hacia arriba.',
    'Estira los brazos otra vez.',
  ],
  'GLUTE.BRIDGE': [
    'Acuéstate boca arriba con las rodillas dobladas y los pies cerca de la cadera.',
    'Sube la cadera hasta que el cuerpo quede recto de los hombros a las rodillas.',
    'Aprieta un momento y baja.',
  ],
  'HANGING.LEG.RAISE': [
    'Cuélgate de la barra con los brazos estirados.',
    'Sube las piernas rectas a la altura de la cadera o más, enrollando la cadera.',
    'Bájalas despacio para no balancearte.',
  ],
  WALKING: [
    'Camina lo bastante rápido para entrar en calor y respirar más hondo.',
    'Deja que los brazos se balanceen y mantén la cabeza en alto.',
  ],
  'CABLE.CROSSOVER': [
    'Pon las dos poleas arriba, toma un agarre en cada mano y da un paso al frente.',
    'Con los codos apenas doblados, baja las manos y júntalas frente a ti.',
    'Deja que se abran despacio hasta sentir el pecho estirado.',
  ],
  'EZ.BAR.CURL': [
    'Toma la barra por los agarres inclinados, con las palmas un poco hacia dentro.',
    'Súbela a los hombros.',
    'Bájala hasta estirar los brazos.',
  ],
  'FRONT.SQUAT': [
    'Apoya la barra en la parte delantera de los hombros con los codos altos.',
    'Baja con el pecho derecho.',
    'Sube sin dejar caer los codos.',
  ],
  'SIT.UP': [
    'Acuéstate boca arriba con las rodillas dobladas y los pies apoyados.',
    'Enróllate hasta que el pecho quede cerca de los muslos.',
    'Regresa despacio.',
  ],
  'OUTDOOR.CYCLING': [
    'Ajusta el sillín para que la rodilla quede un poco doblada abajo.',
    'Pedalea ligero y rápido en lugar de duro y lento.',
  ],
  'SEATED.DUMBBELL.SHOULDER.PRESS': [
    'Siéntate contra un banco vertical con las mancuernas junto a las orejas.',
    'Empújalas hacia arriba hasta estirar los brazos.',
    'Bájalas otra vez a las orejas.',
  ],
  'REVERSE.FLY': [
    'Inclínate desde la cadera con la espalda recta y las mancuernas colgando bajo el pecho.',
    'Abre los brazos a los lados hasta la altura de la espalda.',
    'Bájalos despacio sin balancearte.',
  ],
  'PREACHER.CURL': [
    'Apoya los brazos en el cojín con las axilas en el borde.',
    'Sube la barra.',
    'Bájala despacio hasta casi estirar los brazos.',
  ],
  'WALKING.LUNGE': [
    'Párate con las mancuernas a los lados y espacio delante.',
    'Da un paso a un desplante y lleva el pie de atrás al siguiente.',
    'Mantén el pecho arriba mientras avanzas.',
  ],
  'RUSSIAN.TWIST': [
    'Siéntate con las rodillas dobladas e inclínate un poco hacia atrás.',
    'Gira el torso y toca el suelo junto a la cadera.',
    'Gira al otro lado. Con un peso es más difícil.',
  ],
  CYCLING: [
    'Ajusta el asiento para que la rodilla quede un poco doblada abajo.',
    'Pedalea parejo con una resistencia que puedas mantener.',
    'Afloja los últimos minutos.',
  ],
  'MACHINE.SHOULDER.PRESS': [
    'Ajusta el asiento para que los agarres queden a la altura de los hombros.',
    'Empuja hacia arriba hasta casi estirar los brazos.',
    'Deja bajar los agarres despacio.',
  ],
  'CABLE.CURL': [
    'Párate frente a una polea baja con los codos a los lados.',
    'Sube el agarre a los hombros.',
    'Bájalo despacio contra la resistencia.',
  ],
  'HIP.ABDUCTION': [
    'Siéntate con los cojines por fuera de las rodillas.',
    'Separa las rodillas.',
    'Deja que se junten despacio.',
  ],
  'LYING.LEG.RAISE': [
    'Acuéstate boca arriba con las piernas rectas y las manos bajo la cadera.',
    'Sube las piernas hasta que apunten al techo.',
    'Bájalas despacio hasta que la espalda baja quiera despegarse.',
  ],
  'JUMP.ROPE': [
    'Sostén los mangos a la altura de la cadera y gira la cuerda con las muñecas.',
    'Salta solo lo necesario para que pase.',
    'Cae suave sobre la parte delantera de los pies.',
  ],
  'DUMBBELL.FLY': [
    'Acuéstate con las mancuernas sobre el pecho, las palmas enfrentadas y los codos un poco doblados.',
    'Abre los brazos en un arco amplio hasta sentir el pecho estirado.',
    'Júntalos como si abrazaras un barril.',
  ],
  'CABLE.LATERAL.RAISE': [
    'Párate de lado a una polea baja y toma el agarre con la mano más lejana.',
    'Sube el brazo a un lado hasta la altura del hombro.',
    'Bájalo despacio cruzando el cuerpo y luego cambia de lado.',
  ],
  'T.BAR.ROW': [
    'Párate sobre la barra con un agarre bajo el extremo cargado e inclínate con la espalda recta.',
    'Lleva los discos al pecho.',
    'Bájalos hasta estirar los brazos.',
  ],
  'CLOSE.GRIP.BENCH.PRESS': [
    'Acuéstate en un banco y toma la barra al ancho de los hombros.',
    'Bájala al pecho inferior con los codos cerca del cuerpo.',
    'Empújala hasta estirar los brazos.',
  ],
  'REVERSE.LUNGE': [
    'Párate con las mancuernas a los lados.',
    'Da un paso atrás y baja esa rodilla hacia el suelo.',
    'Levántate empujando con el talón de delante y cambia de pierna.',
  ],
  'SEATED.CALF.RAISE': [
    'Siéntate con el peso en las rodillas y la parte delantera de los pies en un escalón.',
    'Sube los talones lo más que puedas.',
    'Bájalos despacio hasta sentir estiradas las pantorrillas.',
  ],
  'SIDE.PLANK': [
    'Acuéstate de lado y apóyate en un antebrazo, con un pie sobre otro.',
    'Sube la cadera hasta que el cuerpo quede recto.',
    'Aguanta y cambia de lado.',
  ],
  'CABLE.CRUNCH': [
    'Arrodíllate frente a una polea alta y sostén la cuerda junto a la cabeza.',
    'Lleva los codos hacia los muslos enrollándote.',
    'Regresa despacio sin mover la cadera.',
  ],
  ROWING: [
    'Empuja primero con las piernas, luego inclínate hacia atrás y al final lleva el agarre a las costillas.',
    'Regresa en orden inverso: brazos, torso, piernas.',
    'Rema largo y parejo, no rápido.',
  ],
  SWIMMING: [
    'Estírate a lo largo en el agua y mira hacia abajo.',
    'Saca el aire bajo el agua e inhala de lado.',
  ],
  'CLOSE.GRIP.LAT.PULLDOWN': [
    'Siéntate con los muslos bajo el cojín y toma el agarre estrecho con las palmas enfrentadas.',
    'Llévalo a la parte alta del pecho.',
    'Déjalo subir despacio hasta sentir estirada la espalda.',
  ],
  'HACK.SQUAT': [
    'Recárgate en el respaldo con los pies al ancho de los hombros en la plataforma.',
    'Baja hasta que los muslos queden paralelos a la plataforma o más.',
    'Sube sin bloquear las rodillas de golpe.',
  ],
  'SUMO.DEADLIFT': [
    'Párate con los pies muy separados y las puntas hacia fuera, y toma la barra entre las piernas.',
    'Baja la cadera y sube el pecho.',
    'Empuja los pies hacia fuera y levántate.',
  ],
  'BICYCLE.CRUNCH': [
    'Acuéstate boca arriba con las manos en las sienes y las piernas levantadas.',
    'Lleva un codo hacia la rodilla contraria mientras la otra pierna se estira.',
    'Cambia de lado con un ritmo lento y parejo.',
  ],
  'JUMPING.JACK': [
    'Párate con los pies juntos y los brazos a los lados.',
    'Salta separando los pies mientras subes los brazos.',
    'Salta para juntarlos y mantén el ritmo.',
  ],
  'REVERSE.PEC.DECK': [
    'Siéntate de frente al respaldo con los agarres a la altura de los hombros.',
    'Abre los brazos con los codos apenas doblados.',
    'Déjalos regresar despacio.',
  ],
  'DUMBBELL.SHRUG': [
    'Párate con una mancuerna en cada mano a los lados.',
    'Sube los hombros hacia las orejas.',
    'Aguanta un momento y déjalos bajar despacio.',
  ],
  'WIDE.GRIP.LAT.PULLDOWN': [
    'Toma la barra con agarre ancho y siéntate con los muslos bajo los cojines.',
    'Llévala a la parte alta del pecho, con los codos hacia abajo y hacia fuera.',
    'Déjala subir despacio hasta estirar los brazos.',
  ],
  'INCLINE.DUMBBELL.CURL': [
    'Recárgate en un banco inclinado y deja colgar los brazos.',
    'Sube las mancuernas sin mover la parte alta de los brazos.',
    'Bájalas por completo.',
  ],
  'BODYWEIGHT.LUNGE': [
    'Párate derecho con las manos en la cadera.',
    'Da un paso al frente y baja la rodilla de atrás hacia el suelo.',
    'Empuja para volver a pararte y cambia de pierna.',
  ],
  'AB.WHEEL.ROLLOUT': [
    'Arrodíllate con la rueda bajo los hombros.',
    'Rueda despacio hacia delante hasta donde puedas sin que se hunda la espalda.',
    'Regresa jalando con el abdomen, no con la cadera.',
  ],
  'POWER.CLEAN': [
    'Párate sobre la barra con la espalda recta y los hombros delante de ella.',
    'Súbela más allá de las rodillas y salta con ella cerca del cuerpo.',
    'Gira los codos bajo la barra y recíbela en los hombros.',
  ],
  'STAIR.CLIMBER': [
    'Empieza despacio y pon todo el pie en cada escalón.',
    'Mantente derecho; los barandales son para el equilibrio, no para apoyarte.',
    'Baja el ritmo antes de bajarte.',
  ],
  'TREADMILL.WALKING': [
    'Elige un ritmo en el que todavía puedas platicar.',
    'Para hacerlo más difícil sube la inclinación en lugar de correr.',
    'Deja que los brazos se balanceen y no te agarres.',
  ],
  'ARNOLD.PRESS': [
    'Sostén las mancuernas frente a los hombros con las palmas hacia ti.',
    'Gira las palmas al frente mientras empujas hacia arriba.',
    'Gíralas de regreso al bajar.',
  ],
  'WEIGHTED.PULL-UP': [
    'Sujeta el peso a un cinturón o ponte un chaleco, y cuélgate de la barra.',
    'Sube hasta que la barbilla pase la barra, sin patear.',
    'Baja despacio hasta estirar los brazos.',
  ],
  'CHEST.SUPPORTED.ROW': [
    'Acuéstate con el pecho en un banco inclinado y deja colgar las mancuernas.',
    'Lleva los codos hacia arriba y atrás juntando los omóplatos.',
    'Baja las pesas despacio.',
  ],
  'MACHINE.ROW': [
    'Ajusta el cojín para que apenas alcances los agarres con los brazos estirados.',
    'Jálalos hacia atrás y junta los omóplatos.',
    'Déjalos ir hacia delante despacio.',
  ],
  'CABLE.OVERHEAD.TRICEPS.EXTENSION': [
    'Párate de espaldas a la polea y sostén la cuerda detrás de la cabeza.',
    'Estira los brazos hacia delante y arriba.',
    'Regresa la cuerda despacio hasta sentir estirados los tríceps.',
  ],
  'TRAP.BAR.DEADLIFT': [
    'Párate dentro de la barra y toma los agarres por el centro.',
    'Baja la cadera y sube el pecho.',
    'Levántate empujando el suelo.',
  ],
  'HIP.ADDUCTION': [
    'Siéntate con los cojines por dentro de las rodillas.',
    'Junta las rodillas.',
    'Deja que se abran despacio hasta sentir un estiramiento.',
  ],
  'MOUNTAIN.CLIMBER': [
    'Empieza en posición de flexión con los brazos estirados.',
    'Lleva una rodilla al pecho y cambia de pierna en un movimiento rápido.',
    'Sigue con la cadera baja.',
  ],
  'HANGING.KNEE.RAISE': [
    'Cuélgate de la barra o sostente en las paralelas.',
    'Sube las rodillas al pecho.',
    'Bájalas despacio.',
  ],
  'HIP.FLEXOR.STRETCH': [
    'Apoya una rodilla en el suelo con el otro pie delante.',
    'Aprieta los glúteos y lleva la cadera al frente.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'WEIGHTED.DIP': [
    'Sujeta el peso a un cinturón o ponte un chaleco, y sostente con los brazos estirados.',
    'Baja hasta que los hombros queden a la altura de los codos.',
    'Sube parejo; el peso no debe balancearse.',
  ],
  'ASSISTED.PULL-UP': [
    'Elige cuánto te ayuda la máquina y arrodíllate en el cojín.',
    'Sube hasta que la barbilla pase los agarres.',
    'Baja despacio. Menos ayuda es más trabajo.',
  ],
  'BACK.EXTENSION': [
    'Ajusta el cojín justo debajo de la cadera y engancha los talones.',
    'Inclínate desde la cadera con la espalda recta.',
    'Sube hasta que el cuerpo quede en línea recta, y no más.',
  ],
  'CABLE.GLUTE.KICKBACK': [
    'Ponte una tobillera y párate frente a una polea baja.',
    'Lleva la pierna hacia atrás y arriba sin arquear la espalda.',
    'Déjala regresar despacio y cambia de pierna después de la serie.',
  ],
  'DEAD.BUG': [
    'Acuéstate boca arriba con los brazos arriba y las rodillas dobladas sobre la cadera.',
    'Baja un brazo y la pierna contraria hacia el suelo, con la espalda baja pegada.',
    'Regresa y haz el otro lado.',
  ],
  'BOX.JUMP': [
    'Párate a un paso corto del cajón.',
    'Balancea los brazos y salta, cayendo suave con los dos pies completos en el cajón.',
    'Ponte derecho y baja caminando.',
  ],
  ELLIPTICAL: [
    'Párate derecho y toma los agarres móviles.',
    'Empuja y jala con los brazos mientras giran los pies.',
    'Sube la resistencia cuando se sienta fácil.',
  ],
  HIKING: [
    'Empieza despacio y mantén un ritmo en el que puedas platicar.',
    'Da pasos cortos de subida y dobla las rodillas de bajada.',
  ],
  'STANDING.HAMSTRING.STRETCH': [
    'Pon un talón a un paso corto delante de ti, con la pierna recta y la punta arriba.',
    'Inclínate desde la cadera con la espalda recta.',
    'Aguanta 30 segundos y cambia de pierna.',
  ],
  'FRONT.RAISE': [
    'Sostén las mancuernas delante de los muslos.',
    'Súbelas con los brazos casi rectos a la altura de los ojos.',
    'Bájalas despacio sin echarte hacia atrás.',
  ],
  'FARMERS.CARRY': [
    'Levántate con un peso grande en cada mano.',
    'Camina con pasos cortos y parejos, hombros atrás y vista al frente.',
    'Deja los pesos en el suelo con la espalda recta.',
  ],
  'ALTERNATING.DUMBBELL.CURL': [
    'Párate con una mancuerna en cada mano.',
    'Sube una mientras el otro brazo queda estirado.',
    'Bájala y sube la otra.',
  ],
  'BENCH.DIP': [
    'Pon las manos en el borde de un banco detrás de ti y los pies delante.',
    'Baja hasta que los codos queden en ángulo recto, con la espalda cerca del banco.',
    'Sube hasta estirar los brazos.',
  ],
  'SMITH.MACHINE.SQUAT': [
    'Párate bajo la barra con los pies un poco por delante.',
    'Gírala para soltarla de los ganchos y baja.',
    'Sube y engancha la barra cuando termines.',
  ],
  'SINGLE.LEG.ROMANIAN.DEADLIFT': [
    'Párate en una pierna con un peso en la mano contraria.',
    'Inclínate mientras la pierna libre sube detrás de ti, con la cadera nivelada.',
    'Levántate y cambia de pierna después de la serie.',
  ],
  THRUSTER: [
    'Sostén la barra en los hombros y baja en sentadilla.',
    'Sube rápido y empuja la barra sobre la cabeza en el mismo movimiento.',
    'Bájala a los hombros mientras bajas otra vez.',
  ],
  'STANDING.QUAD.STRETCH': [
    'Párate en una pierna y toma el otro pie por detrás.',
    'Junta las rodillas y lleva la cadera un poco al frente.',
    'Aguanta 30 segundos y cambia de pierna.',
  ],
  'SMITH.MACHINE.BENCH.PRESS': [
    'Coloca el banco para que la barra baje a la mitad del pecho.',
    'Gira la barra para soltarla de los ganchos y bájala con control.',
    'Empuja hacia arriba y engánchala cuando termines.',
  ],
  'INVERTED.ROW': [
    'Cuélgate bajo una barra a la altura de la cadera, con los talones en el suelo y el cuerpo recto.',
    'Lleva el pecho a la barra.',
    'Baja hasta estirar los brazos. Dobla las rodillas para hacerlo más fácil.',
  ],
  'STRAIGHT.ARM.PULLDOWN': [
    'Párate frente a una polea alta y sostén la barra con los brazos casi rectos.',
    'Llévala en arco hasta los muslos.',
    'Déjala subir despacio a la altura de la cabeza.',
  ],
  'WIDE.GRIP.PULL-UP': [
    'Cuélgate con las manos mucho más abiertas que los hombros.',
    'Lleva los codos a los lados hasta que la barbilla pase la barra.',
    'Baja hasta estirar los brazos.',
  ],
  'SUMO.SQUAT': [
    'Párate con los pies muy separados y las puntas hacia fuera, con un peso en las dos manos frente a ti.',
    'Baja entre los pies con el pecho arriba.',
    'Empuja con los talones y levántate.',
  ],
  'CLEAN.AND.JERK': [
    'Lleva la barra a los hombros y ponte de pie.',
    'Dobla un poco las rodillas e impulsa la barra hacia arriba.',
    'Recíbela sobre la cabeza con un pie adelante y luego junta los pies.',
  ],
  'DOWNWARD.DOG': [
    'Empieza a cuatro apoyos y sube la cadera.',
    'Empuja el suelo y deja bajar los talones.',
    'Mantén el cuello suelto y respira.',
  ],
  'DIAMOND.PUSH-UP': [
    'Junta las manos bajo el pecho, con los pulgares e índices tocándose.',
    'Baja el pecho a las manos con los codos cerca del cuerpo.',
    'Sube hasta estirar los brazos.',
  ],
  'SEATED.BARBELL.SHOULDER.PRESS': [
    'Siéntate con la espalda en un banco vertical y toma la barra al ancho de los hombros.',
    'Empújala hacia arriba hasta estirar los brazos.',
    'Bájala a la barbilla o las clavículas.',
  ],
  'TWO.ARM.DUMBBELL.ROW': [
    'Inclínate desde la cadera con la espalda recta y las mancuernas colgando.',
    'Lleva las dos a la cintura.',
    'Bájalas hasta estirar los brazos.',
  ],
  'DUMBBELL.SQUAT': [
    'Párate con una mancuerna a cada lado.',
    'Siéntate entre las rodillas con el pecho arriba.',
    'Empuja con todo el pie para levantarte.',
  ],
  'STEP.UP': [
    'Párate frente a un banco y pon encima un pie completo.',
    'Sube empujando con ese pie, sin saltar con el otro.',
    'Baja despacio y cambia de pierna después de la serie.',
  ],
  'STIFF.LEG.DEADLIFT': [
    'Párate sobre la barra con las piernas casi rectas y la espalda recta.',
    'Levanta la barra llevando la cadera al frente.',
    'Bájala hasta el suelo, cerca de las piernas.',
  ],
  'BODYWEIGHT.CALF.RAISE': [
    'Párate derecho cerca de una pared para no perder el equilibrio.',
    'Ponte de puntas y aguanta un momento.',
    'Baja los talones despacio. Un escalón te da más recorrido.',
  ],
  'PUSH.PRESS': [
    'Sostén la barra en los hombros y dobla un poco las rodillas.',
    'Sube de golpe y deja que las piernas arranquen la barra.',
    'Termina de empujarla sobre la cabeza y bájala a los hombros.',
  ],
  'JUMP.SQUAT': [
    'Baja en sentadilla hasta donde te sientas cómodo.',
    'Salta lo más alto que puedas.',
    'Cae suave y baja directo a la siguiente.',
  ],
  'CHILDS.POSE': [
    'Arrodíllate, siéntate sobre los talones e inclínate hacia delante.',
    'Estira los brazos frente a ti y apoya la frente.',
    'Respira hacia la espalda.',
  ],
  'KNEE.PUSH-UP': [
    'Empieza de rodillas con el cuerpo recto de la cabeza a las rodillas.',
    'Baja el pecho hacia el suelo entre las manos.',
    'Sube con la cadera alineada.',
  ],
  'BARBELL.SHRUG': [
    'Párate con la barra delante de los muslos.',
    'Sube los hombros sin doblar los brazos.',
    'Bájalos despacio.',
  ],
  'TRICEPS.KICKBACK': [
    'Inclínate con la espalda recta y mantén la parte alta de los brazos horizontal a los lados.',
    'Estira los codos hasta que los brazos queden en línea con el cuerpo.',
    'Dóblalos otra vez despacio.',
  ],
  'WALL.SIT': [
    'Recarga la espalda en una pared y deslízate hasta que las rodillas queden en ángulo recto.',
    'No apoyes las manos en las piernas y respira.',
    'Sube cuando se acabe el tiempo.',
  ],
  'SPLIT.SQUAT': [
    'Párate en un paso largo con una mancuerna en cada mano.',
    'Baja la rodilla de atrás hasta casi tocar el suelo.',
    'Sube empujando con el pie de delante sin mover los pies. Cambia de pierna después de la serie.',
  ],
  'DUMBBELL.DEADLIFT': [
    'Párate entre dos mancuernas o con ellas frente a las espinillas.',
    'Tómalas con la espalda recta.',
    'Empuja el suelo hasta quedar de pie.',
  ],
  'BIRD.DOG': [
    'Empieza a cuatro apoyos.',
    'Estira un brazo al frente y la pierna contraria atrás, con la cadera nivelada.',
    'Aguanta un momento, regresa y cambia de lado.',
  ],
  SNATCH: [
    'Toma la barra con agarre ancho y la espalda recta.',
    'Súbela más allá de las rodillas y salta con ella cerca del cuerpo.',
    'Métete bajo la barra y recíbela sobre la cabeza con los brazos rectos.',
  ],
  'AIR.BIKE': [
    'Ajusta el asiento para que la rodilla quede un poco doblada abajo.',
    'Empuja y jala los agarres mientras pedaleas.',
  ],
  'DOORWAY.CHEST.STRETCH': [
    'Pon los antebrazos en el marco de una puerta, con los codos a la altura de los hombros.',
    'Da un paso al frente hasta sentir el pecho estirado.',
    'Aguanta 30 segundos y respira.',
  ],
  'CAT.COW': [
    'Empieza a cuatro apoyos.',
    'Redondea la espalda y deja colgar la cabeza al soltar el aire.',
    'Luego deja bajar el abdomen y mira hacia arriba al inhalar.',
  ],
  'DECLINE.BARBELL.BENCH.PRESS': [
    'Engancha las piernas y acuéstate con la barra sobre el pecho inferior.',
    'Bájala hasta tocar justo debajo de los pectorales.',
    'Empújala hacia arriba con los omóplatos juntos.',
  ],
  'INCLINE.MACHINE.CHEST.PRESS': [
    'Ajusta el asiento para que los agarres empiecen junto al pecho superior.',
    'Empújalos hacia arriba y al frente hasta casi estirar los brazos.',
    'Déjalos regresar despacio.',
  ],
  'UPRIGHT.ROW': [
    'Sostén la barra delante de los muslos, con las manos un poco más abiertas que los hombros.',
    'Súbela pegada al cuerpo hasta que los codos queden a la altura de los hombros.',
    'Bájala despacio. Sube menos si te molestan los hombros.',
  ],
  'BAND.PULL.APART': [
    'Sostén la banda frente a ti a la altura de los hombros con los brazos rectos.',
    'Sepárala hasta que toque el pecho.',
    'Deja que las manos se junten despacio.',
  ],
  'CONCENTRATION.CURL': [
    'Siéntate y apoya la parte de atrás del brazo en el interior del muslo.',
    'Sube la mancuerna al hombro.',
    'Bájala por completo y cambia de brazo después de la serie.',
  ],
  'DUMBBELL.SKULL.CRUSHER': [
    'Acuéstate y sostén las mancuernas sobre los hombros con las palmas enfrentadas.',
    'Dobla solo los codos hasta que las pesas queden junto a las orejas.',
    'Estira los brazos.',
  ],
  'DUMBBELL.HIP.THRUST': [
    'Apoya la parte alta de la espalda en el banco y sostén una mancuerna en la cadera.',
    'Sube la cadera hasta que el cuerpo quede horizontal de los hombros a las rodillas.',
    'Bájala sin arquear la espalda.',
  ],
  'INDOOR.CYCLING': [
    'Pon el sillín a la altura de la cadera.',
    'Sube la resistencia hasta sentirla en cada vuelta.',
    'Párate en las subidas y siéntate para pedalear rápido.',
  ],
  'CALF.STRETCH': [
    'Pon las manos en una pared y un pie muy atrás.',
    'Presiona ese talón hacia el suelo con la rodilla recta.',
    'Aguanta 30 segundos y cambia de pierna.',
  ],
  'SMITH.MACHINE.INCLINE.PRESS': [
    'Coloca un banco a unos 30 grados para que la barra baje debajo de las clavículas.',
    'Gira la barra para soltarla y bájala despacio.',
    'Empuja hacia arriba y engánchala al final.',
  ],
  'INCLINE.PUSH-UP': [
    'Pon las manos en el borde de algo firme y lleva los pies hacia atrás.',
    'Baja el pecho al borde con el cuerpo recto.',
    'Empuja para alejarte. Entre más alto el borde, más fácil.',
  ],
  'INCLINE.DUMBBELL.FLY': [
    'Acuéstate en un banco a unos 30 grados, con las mancuernas sobre los hombros.',
    'Abre los brazos con los codos apenas doblados.',
    'Ciérralos otra vez sobre el pecho superior.',
  ],
  'WEIGHTED.CHIN-UP': [
    'Cuelga un peso de un cinturón y toma la barra con las palmas hacia ti.',
    'Sube hasta que la barbilla pase la barra.',
    'Baja hasta estirar los brazos.',
  ],
  'CABLE.HAMMER.CURL': [
    'Sostén la cuerda en la polea baja con las palmas enfrentadas.',
    'Súbela con los codos a los lados.',
    'Bájala despacio.',
  ],
  'SEATED.DUMBBELL.CURL': [
    'Siéntate derecho con las mancuernas colgando a los lados.',
    'Súbelas y gira las palmas hacia ti.',
    'Bájalas despacio hasta estirar los brazos.',
  ],
  'DONKEY.KICK': [
    'Empieza a cuatro apoyos.',
    'Empuja un talón hacia el techo con la rodilla doblada.',
    'Bájalo sin tocar el suelo y cambia de pierna después de la serie.',
  ],
  CLAMSHELL: [
    'Acuéstate de lado con las rodillas dobladas y los pies juntos.',
    'Abre la rodilla de arriba sin girar la cadera hacia atrás.',
    'Ciérrala despacio.',
  ],
  'BODYWEIGHT.HIP.THRUST': [
    'Apoya los omóplatos en un banco con los pies apoyados delante.',
    'Sube la cadera hasta que el cuerpo quede horizontal de los hombros a las rodillas.',
    'Bájala despacio.',
  ],
  'PLANK.SHOULDER.TAP': [
    'Empieza en plancha alta con los pies separados.',
    'Toca un hombro con la mano contraria.',
    'Cambia de mano sin mover la cadera.',
  ],
  'HIGH.PLANK': [
    'Aguanta arriba de una flexión con las manos bajo los hombros.',
    'Aprieta el abdomen y los glúteos para que nada se hunda.',
    'Sigue respirando.',
  ],
  'REVERSE.CRUNCH': [
    'Acuéstate boca arriba con las rodillas dobladas sobre la cadera.',
    'Despega la cadera del suelo llevando las rodillas al pecho.',
    'Bájala despacio.',
  ],
  'HANG.CLEAN': [
    'Párate con la barra en los muslos y lleva la cadera atrás hasta que quede sobre las rodillas.',
    'Salta y encoge los hombros con la barra cerca.',
    'Recíbela en los hombros con los codos altos.',
  ],
  'HIGH.KNEES': [
    'Corre en tu lugar y sube cada rodilla a la altura de la cadera.',
    'Cae sobre la parte delantera de los pies.',
    'Mueve los brazos y mantente derecho.',
  ],
  'FIGURE.FOUR.STRETCH': [
    'Acuéstate boca arriba y cruza un tobillo sobre la otra rodilla.',
    'Lleva la pierna de abajo hacia el pecho.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'DECLINE.PUSH-UP': [
    'Pon los pies en un banco o escalón y las manos en el suelo.',
    'Baja el pecho entre las manos con el abdomen firme.',
    'Sube hasta estirar los brazos.',
  ],
  'PAUSED.BENCH.PRESS': [
    'Baja la barra al pecho como en un press de banca.',
    'Déjala ahí un segundo completo sin soltar la tensión.',
    'Empújala hacia arriba sin rebote.',
  ],
  'SEATED.LATERAL.RAISE': [
    'Siéntate derecho con una mancuerna colgando a cada lado.',
    'Súbelas a los lados hasta que las manos queden a la altura de los hombros.',
    'Bájalas despacio sin balancearte.',
  ],
  'NEUTRAL.GRIP.PULL-UP': [
    'Cuélgate de agarres paralelos con las palmas enfrentadas.',
    'Sube hasta que las manos queden junto a los hombros.',
    'Baja hasta estirar los brazos.',
  ],
  'DUMBBELL.PULLOVER': [
    'Acuéstate en un banco y sostén una mancuerna sobre el pecho con las dos manos.',
    'Bájala detrás de la cabeza con los brazos un poco doblados.',
    'Regrésala sobre el pecho.',
  ],
  'REVERSE.GRIP.LAT.PULLDOWN': [
    'Toma la barra al ancho de los hombros con las palmas hacia ti.',
    'Llévala a la parte alta del pecho con los codos cerca.',
    'Déjala subir despacio.',
  ],
  'SUSPENSION.ROW': [
    'Toma los agarres e inclínate hacia atrás con el cuerpo recto.',
    'Lleva el pecho a las manos.',
    'Baja despacio. Entre más adelante los pies, más difícil.',
  ],
  'DEAD.HANG': [
    'Cuélgate de la barra con los brazos estirados.',
    'Mantén los hombros un poco hacia abajo y respira.',
    'Para antes de que se te resbalen las manos.',
  ],
  'BODYWEIGHT.REVERSE.LUNGE': [
    'Párate derecho y da un paso largo hacia atrás.',
    'Baja la rodilla de atrás hasta casi tocar el suelo.',
    'Empuja con el pie de delante para levantarte.',
  ],
  'BARBELL.LUNGE': [
    'Párate con la barra en la espalda.',
    'Da un paso largo al frente y baja hasta que la rodilla de atrás casi toque el suelo.',
    'Empuja para regresar y cambia de pierna.',
  ],
  'BODYWEIGHT.BULGARIAN.SPLIT.SQUAT': [
    'Pon un pie en un banco detrás de ti.',
    'Baja recto hasta que el muslo de delante quede horizontal.',
    'Empuja con el talón de delante y cambia de pierna después de la serie.',
  ],
  'KETTLEBELL.DEADLIFT': [
    'Párate sobre una pesa rusa con los pies al ancho de la cadera.',
    'Lleva la cadera hacia atrás y tómala con la espalda recta.',
    'Levántate y déjala entre los pies.',
  ],
  'SINGLE.LEG.GLUTE.BRIDGE': [
    'Acuéstate boca arriba con un pie en el suelo y la otra pierna estirada.',
    'Sube la cadera sin dejar caer un lado.',
    'Bájala despacio y cambia de pierna después de la serie.',
  ],
  'DUMBBELL.CALF.RAISE': [
    'Párate con una mancuerna en cada mano y la parte delantera de los pies en un escalón bajo, si tienes.',
    'Ponte de puntas y haz una pausa.',
    'Baja los talones despacio.',
  ],
  'PALLOF.PRESS': [
    'Párate de lado a la polea y sostén el agarre en el pecho con las dos manos.',
    'Empújalo al frente sin dejar que te gire.',
    'Regrésalo y cambia de lado después de la serie.',
  ],
  'CLEAN.AND.PRESS': [
    'Lleva la barra del suelo a los hombros en un solo movimiento.',
    'Quédate quieto con los codos delante de la barra.',
    'Empújala sobre la cabeza y bájala por pasos.',
  ],
  'DUMBBELL.THRUSTER': [
    'Baja en sentadilla con las mancuernas en los hombros.',
    'Levántate rápido y empújalas sobre la cabeza en un solo movimiento.',
    'Bájalas a los hombros mientras bajas otra vez.',
  ],
  'SHOULDER.CROSS.BODY.STRETCH': [
    'Cruza un brazo recto frente al pecho.',
    'Acércalo con el otro brazo, con el hombro abajo.',
    'Aguanta 30 segundos y cambia de brazo.',
  ],
  'PIGEON.POSE': [
    'Desde cuatro apoyos, lleva una rodilla al frente, detrás de la muñeca.',
    'Estira la otra pierna hacia atrás y deja bajar la cadera.',
    'Aguanta y cambia de lado. Para si te duele la rodilla.',
  ],
  'WIDE.PUSH-UP': [
    'Empieza en plancha con las manos mucho más abiertas que los hombros.',
    'Baja el pecho hasta casi tocar el suelo.',
    'Sube en línea recta.',
  ],
  'SMITH.MACHINE.SHOULDER.PRESS': [
    'Siéntate de modo que la barra baje justo delante de la cara.',
    'Gírala para soltarla de los ganchos y empújala hacia arriba.',
    'Bájala a la altura de la barbilla.',
  ],
  'BAND.ASSISTED.PULL-UP': [
    'Pasa una banda fuerte por la barra y mete en ella una rodilla o un pie.',
    'Sube hasta que la barbilla pase la barra.',
    'Baja despacio. Una banda más delgada lo hace más difícil.',
  ],
  'PENDLAY.ROW': [
    'Párate sobre la barra con la espalda paralela al suelo.',
    'Lleva la barra rápido al pecho inferior.',
    'Déjala en el suelo antes de cada repetición.',
  ],
  'SINGLE.ARM.CABLE.ROW': [
    'Siéntate o párate frente a la polea y toma el agarre con una mano.',
    'Lleva el codo hacia atrás del cuerpo sin girar el torso.',
    'Deja que el omóplato se deslice otra vez al frente.',
  ],
  'LATERAL.LUNGE': [
    'Da un paso amplio a un lado.',
    'Siéntate sobre esa pierna mientras la otra queda recta.',
    'Empuja para levantarte y cambia de lado.',
  ],
  'BANDED.SIDE.STEP': [
    'Ponte la banda arriba de las rodillas y dóblalas un poco.',
    'Da pasos cortos a un lado con la banda tensa.',
    'Regresa caminando.',
  ],
  'LEG.PRESS.CALF.RAISE': [
    'Pon la parte delantera de los pies en el borde inferior de la plataforma y estira las piernas.',
    'Empuja la plataforma con las puntas.',
    'Deja que los talones regresen lo más que puedan.',
  ],
  'HOLLOW.HOLD': [
    'Acuéstate boca arriba y pega la espalda baja al suelo.',
    'Despega un poco del suelo los brazos y las piernas rectas.',
    'Aguanta. Sube más las piernas si la espalda se despega.',
  ],
  'CAPTAINS.CHAIR.KNEE.RAISE': [
    'Sostente en las barras con la espalda recta.',
    'Sube las rodillas al pecho.',
    'Bájalas despacio sin balancearte.',
  ],
  'CABLE.WOODCHOPPER': [
    'Párate de lado a una polea alta y toma el agarre con las dos manos.',
    'Jálalo hacia abajo cruzando el cuerpo hasta fuera de la rodilla más lejana.',
    'Regrésalo despacio y cambia de lado después de la serie.',
  ],
  'JUMPING.LUNGE': [
    'Empieza en un desplante con las dos rodillas dobladas.',
    'Salta y cambia de pierna en el aire.',
    'Cae suave y baja al siguiente.',
  ],
  'SEATED.FORWARD.FOLD': [
    'Siéntate con las piernas rectas.',
    'Inclínate desde la cadera y busca los pies.',
    'Aguanta 30 segundos y deja colgar la cabeza.',
  ],
  COBRA: [
    'Acuéstate boca abajo con las manos junto al pecho.',
    'Levanta el pecho con la espalda; las manos solo ayudan.',
    'Mantén los hombros abajo y respira.',
  ],
  'ARM.CIRCLE': [
    'Sostén los brazos a los lados.',
    'Dibuja círculos que crezcan poco a poco.',
    'Cambia de dirección a la mitad.',
  ],
  'NEUTRAL.GRIP.DUMBBELL.BENCH.PRESS': [
    'Acuéstate con las mancuernas sobre el pecho y las palmas enfrentadas.',
    'Bájalas cerca del cuerpo.',
    'Empuja hacia arriba sin girar las manos.',
  ],
  'LOW.CABLE.FLY': [
    'Pon las dos poleas abajo y da un paso al frente con un agarre en cada mano.',
    'Lleva las manos hacia arriba y júntalas a la altura de la cara.',
    'Bájalas despacio por el mismo camino.',
  ],
  'ASSISTED.DIP': [
    'Elige cuánto te ayuda la máquina y arrodíllate en el cojín.',
    'Baja hasta que los codos queden en ángulo recto.',
    'Sube hasta estirar los brazos. Menos ayuda es más trabajo.',
  ],
  'PIKE.PUSH-UP': [
    'Empieza en una flexión y acerca los pies hasta que la cadera quede alta.',
    'Baja la coronilla hacia el suelo delante de las manos.',
    'Sube por la misma línea.',
  ],
  'MACHINE.LATERAL.RAISE': [
    'Ajusta el asiento para que los cojines queden justo arriba de los codos.',
    'Sube los codos a la altura de los hombros.',
    'Bájalos despacio.',
  ],
  'CABLE.REAR.DELT.FLY': [
    'Pon las dos poleas a la altura de la cabeza y toma el cable izquierdo con la mano derecha y el derecho con la izquierda.',
    'Abre los brazos hacia fuera y atrás hasta quedar en línea con los hombros.',
    'Deja que se crucen otra vez despacio.',
  ],
  'CHEST.SUPPORTED.REVERSE.FLY': [
    'Acuéstate boca abajo en un banco inclinado con las mancuernas colgando.',
    'Súbelas a los lados con los codos apenas doblados.',
    'Bájalas despacio.',
  ],
  'SINGLE.ARM.LAT.PULLDOWN': [
    'Arrodíllate o siéntate bajo la polea y toma el agarre con un brazo estirado.',
    'Lleva el codo al costado.',
    'Deja que el brazo se estire por completo hacia arriba.',
  ],
  'UNDERHAND.BARBELL.ROW': [
    'Toma la barra con las palmas hacia delante e inclínate con la espalda recta.',
    'Llévala al abdomen con los codos cerca.',
    'Bájala hasta estirar los brazos.',
  ],
  'REVERSE.CURL': [
    'Sostén la barra con las palmas hacia abajo.',
    'Súbela con las muñecas rectas.',
    'Bájala despacio.',
  ],
  'DUMBBELL.PREACHER.CURL': [
    'Apoya la parte de atrás del brazo en el cojín.',
    'Sube la mancuerna sin levantar el codo.',
    'Bájala despacio hasta casi estirar el brazo.',
  ],
  'SINGLE.LEG.PRESS': [
    'Pon un pie en el centro de la plataforma.',
    'Deja bajar el peso hasta que la rodilla quede en ángulo recto.',
    'Súbelo sin bloquear la rodilla y cambia de pierna después de la serie.',
  ],
  'BODYWEIGHT.STEP.UP': [
    'Pon un pie completo en el escalón.',
    'Párate sobre él sin empujar con el pie de abajo.',
    'Baja despacio.',
  ],
  'BODYWEIGHT.WALKING.LUNGE': [
    'Da un paso al frente y baja hasta que la rodilla de atrás casi toque el suelo.',
    'Sube y pasa la otra pierna al frente.',
    'Sigue con la espalda derecha.',
  ],
  'RACK.PULL': [
    'Pon la barra en los soportes justo debajo de las rodillas.',
    'Aprieta el abdomen y levántate con la barra cerca de los muslos.',
    'Bájala a los soportes con control.',
  ],
  'TOE.TOUCH': [
    'Acuéstate boca arriba con las piernas rectas hacia arriba.',
    'Busca las puntas de los pies despegando los omóplatos.',
    'Baja despacio.',
  ],
  'HEEL.TAP': [
    'Acuéstate boca arriba con las rodillas dobladas y los hombros despegados.',
    'Inclínate a un lado y toca un talón.',
    'Cambia de lado sin acostarte.',
  ],
  'FLUTTER.KICK': [
    'Acuéstate boca arriba con las manos bajo la cadera y las piernas apenas despegadas.',
    'Patea arriba y abajo con movimientos cortos y rápidos.',
    'Mantén la espalda baja en el suelo.',
  ],
  'DUMBBELL.SIDE.BEND': [
    'Párate con una mancuerna en una mano.',
    'Inclínate hacia ese lado hasta donde te sientas cómodo.',
    'Enderézate y cambia de mano después de la serie.',
  ],
  'WEIGHTED.RUSSIAN.TWIST': [
    'Siéntate con las rodillas dobladas, inclínate hacia atrás y sostén un peso con las dos manos.',
    'Gira y llévalo junto a una cadera.',
    'Gira al otro lado.',
  ],
  'TURKISH.GET.UP': [
    'Acuéstate boca arriba y sostén la pesa rusa con el brazo recto hacia arriba.',
    'Rueda al codo, luego a la mano, y pasa la pierna por debajo para arrodillarte.',
    'Ponte de pie con el peso arriba y regresa igual.',
  ],
  'DUMBBELL.CLEAN.AND.PRESS': [
    'Párate con las mancuernas en los muslos y lleva la cadera hacia atrás.',
    'Levántate rápido y llévalas a los hombros.',
    'Empújalas sobre la cabeza y bájalas igual.',
  ],
  'KETTLEBELL.CLEAN': [
    'Balancea la pesa rusa hacia atrás entre las piernas con una mano.',
    'Lanza la cadera al frente con el codo cerca.',
    'Deja que ruede suave sobre el antebrazo en el hombro.',
  ],
  'SKATER.JUMP': [
    'Párate en una pierna con la rodilla doblada.',
    'Salta a un lado y cae en el otro pie.',
    'Deja que la pierna libre pase por detrás y salta de regreso.',
  ],
  'BATTLE.ROPES': [
    'Párate con las rodillas dobladas y un extremo de la cuerda en cada mano.',
    'Sube y baja los brazos alternando para que las ondas lleguen hasta el final.',
    'Mantén las ondas del mismo tamaño todo el tiempo.',
  ],
  SPRINT: [
    'Calienta bien trotando suave.',
    'Corre lo más rápido que puedas una distancia corta.',
    'Regresa caminando hasta recuperar el aliento.',
  ],
  'BUTTERFLY.STRETCH': [
    'Siéntate con las plantas de los pies juntas.',
    'Ponte derecho y deja bajar las rodillas hacia el suelo.',
    'Aguanta 30 segundos. No rebotes.',
  ],
  'LYING.SPINAL.TWIST': [
    'Acuéstate boca arriba y lleva una rodilla al pecho.',
    'Déjala caer cruzando el cuerpo y mira al otro lado.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'WORLDS.GREATEST.STRETCH': [
    'Da un paso a un desplante largo y pon las dos manos en el suelo por dentro del pie de delante.',
    'Gira hacia la pierna de delante y sube ese brazo.',
    'Regresa y cambia de lado.',
  ],
  INCHWORM: [
    'Inclínate con las piernas casi rectas y pon las manos en el suelo.',
    'Camina con las manos hasta una plancha alta.',
    'Acerca los pies a las manos y levántate.',
  ],
  'DUMBBELL.FLOOR.PRESS': [
    'Acuéstate en el suelo con las rodillas dobladas y las mancuernas sobre el pecho.',
    'Bájalas hasta que los brazos toquen el suelo y haz una pausa.',
    'Empújalas otra vez hacia arriba.',
  ],
  'KETTLEBELL.PRESS': [
    'Apoya la pesa rusa en el antebrazo junto al hombro, con la muñeca recta.',
    'Empújala hacia arriba sin inclinarte.',
    'Regrésala al hombro.',
  ],
  SUPERMAN: [
    'Acuéstate boca abajo con los brazos estirados al frente.',
    'Despega un poco los brazos, el pecho y las piernas.',
    'Aguanta dos segundos y baja.',
  ],
  'WEIGHTED.BACK.EXTENSION': [
    'Sostén un disco en el pecho con la cadera en el cojín.',
    'Baja el torso con la espalda recta.',
    'Súbelo hasta que el cuerpo quede recto.',
  ],
  'PISTOL.SQUAT': [
    'Párate en una pierna con la otra estirada al frente.',
    'Siéntate despacio lo más abajo que puedas.',
    'Levántate con la misma pierna. Agárrate de algo mientras aprendes.',
  ],
  'BODYWEIGHT.SUMO.SQUAT': [
    'Párate con los pies muy separados y las puntas hacia fuera.',
    'Baja recto con la espalda derecha.',
    'Levántate y aprieta los glúteos.',
  ],
  'BODYWEIGHT.SPLIT.SQUAT': [
    'Párate en un paso largo.',
    'Baja recto hasta que la rodilla de atrás casi toque el suelo.',
    'Sube sin mover los pies y cambia de pierna después de la serie.',
  ],
  'SMITH.MACHINE.HIP.THRUST': [
    'Recárgate en un banco con la barra acolchada sobre la cadera.',
    'Súbela hasta que el cuerpo quede horizontal.',
    'Bájala despacio.',
  ],
  'SINGLE.LEG.CALF.RAISE': [
    'Párate en un pie y agárrate de algo para el equilibrio.',
    'Ponte de puntas y haz una pausa.',
    'Baja el talón despacio y cambia de pierna después de la serie.',
  ],
  'V.UP': [
    'Acuéstate estirado con los brazos sobre la cabeza.',
    'Sube las piernas y el torso a la vez y busca los pies.',
    'Baja todo despacio.',
  ],
  'SCISSOR.KICK': [
    'Acuéstate boca arriba con las manos bajo la cadera y las piernas apenas despegadas.',
    'Cruza una pierna recta sobre la otra.',
    'Sigue alternando con la espalda baja en el suelo.',
  ],
  'MEDICINE.BALL.SLAM': [
    'Párate derecho y sube el balón sobre la cabeza.',
    'Lánzalo al suelo frente a ti con todo el cuerpo.',
    'Baja, recógelo y sigue.',
  ],
  'SLED.PUSH': [
    'Apóyate en los agarres con los brazos rectos.',
    'Empuja el trineo con pasos cortos y fuertes.',
    'Mantén la espalda recta y la cabeza alineada.',
  ],
  'TRAIL.RUNNING': [
    'Da pasos cortos y rápidos y mira unos metros adelante.',
    'Camina en las partes más empinadas.',
    'Baja corriendo con las rodillas suaves.',
  ],
  'OVERHEAD.TRICEPS.STRETCH': [
    'Lleva una mano hacia abajo por detrás de la cabeza.',
    'Jala ese codo suavemente con la otra mano.',
    'Aguanta 30 segundos y cambia de brazo.',
  ],
  'LYING.HAMSTRING.STRETCH': [
    'Acuéstate boca arriba y sube una pierna recta.',
    'Sostenla por detrás del muslo, o con una toalla en el pie, y acércala.',
    'Aguanta 30 segundos y cambia de pierna.',
  ],
  'KNEE.TO.CHEST.STRETCH': [
    'Acuéstate boca arriba.',
    'Lleva una rodilla o las dos al pecho.',
    'Aguanta 30 segundos y suelta la espalda baja.',
  ],
  'WARRIOR.TWO': [
    'Párate con los pies separados y gira un pie hacia fuera.',
    'Dobla esa rodilla sobre el pie y estira los brazos a los lados.',
    'Mira sobre la mano de delante y cambia de lado.',
  ],
  'BARBELL.WIDE.BENCH.PRESS': [
    'Toma la barra una mano más abierta de lo normal en cada lado.',
    'Bájala despacio a la mitad del pecho.',
    'Empuja hacia arriba; si se quejan los hombros, para y cierra un poco el agarre.',
  ],
  'CABLE.CHEST.PRESS': [
    'Párate entre las poleas con los agarres junto al pecho y un pie adelante.',
    'Empújalos al frente hasta estirar los brazos.',
    'Regresa despacio sin irte con ellos.',
  ],
  'WALL.PUSH-UP': [
    'Párate a un brazo de distancia de una pared, con las manos en ella a la altura del pecho.',
    'Dobla los brazos hasta que la cara quede cerca de la pared.',
    'Empuja para regresar, con el cuerpo recto de la cabeza a los talones.',
  ],
  'RESISTANCE.BAND.SHOULDER.PRESS': [
    'Párate sobre la banda y sostén los extremos en los hombros.',
    'Empuja hacia arriba hasta estirar los brazos.',
    'Baja despacio mientras la banda jala.',
  ],
  'BAND.FACE.PULL': [
    'Fija la banda a la altura de la cara y toma los dos extremos.',
    'Llévalos hacia las orejas con los codos altos.',
    'Regresa despacio.',
  ],
  'NEGATIVE.PULL-UP': [
    'Sube con un paso o un salto hasta que la barbilla pase la barra.',
    'Baja lo más despacio que puedas, cinco segundos o más.',
    'Sube otra vez para la siguiente.',
  ],
  'BAND.ROW': [
    'Fija la banda frente a ti a la altura del abdomen.',
    'Lleva los codos hacia atrás del cuerpo.',
    'Deja ir los brazos al frente despacio.',
  ],
  'GOOD.MORNING': [
    'Apoya la barra en la parte alta de la espalda y dobla un poco las rodillas.',
    'Lleva la cadera hacia atrás e inclínate con la espalda recta.',
    'Levántate llevando la cadera al frente.',
  ],
  'WRIST.CURL': [
    'Siéntate con los antebrazos en los muslos, las palmas arriba y las muñecas más allá de las rodillas.',
    'Deja rodar el peso a los dedos y luego sube las muñecas.',
    'Bájalo despacio.',
  ],
  'SPIDER.CURL': [
    'Acuéstate con el pecho en el banco inclinado y deja colgar los brazos.',
    'Sube las mancuernas sin mover la parte alta de los brazos.',
    'Bájalas hasta estirar los brazos.',
  ],
  'PAUSED.BARBELL.SQUAT': [
    'Baja en sentadilla con la barra en la espalda.',
    'Quédate abajo dos segundos sin soltar la tensión.',
    'Levántate sin rebote.',
  ],
  'DUMBBELL.GLUTE.BRIDGE': [
    'Acuéstate boca arriba con las rodillas dobladas y una mancuerna en la cadera.',
    'Sube la cadera y aprieta los glúteos.',
    'Bájala despacio.',
  ],
  'MINI.BAND.GLUTE.BRIDGE': [
    'Acuéstate boca arriba con una banda corta arriba de las rodillas.',
    'Sube la cadera y empuja las rodillas hacia fuera.',
    'Baja la cadera sin dejar que las rodillas se cierren.',
  ],
  'NORDIC.CURL': [
    'Arrodíllate con los tobillos sujetos y el cuerpo recto.',
    'Inclínate al frente lo más despacio que puedas.',
    'Detente con las manos y empuja para subir.',
  ],
  'BEAR.CRAWL': [
    'Apóyate en manos y pies con las rodillas apenas sobre el suelo.',
    'Avanza con la mano y el pie contrarios.',
    'Mantén la espalda recta y los pasos cortos.',
  ],
  'DUMBBELL.SNATCH': [
    'Baja sobre una mancuerna y tómala con una mano.',
    'Levántate rápido y súbela pegada al cuerpo.',
    'Estira el brazo sobre la cabeza, bájala y cambia de mano.',
  ],
  'WALL.BALL': [
    'Párate a un brazo de distancia de una pared con el balón en el pecho.',
    'Baja en sentadilla, levántate rápido y lánzalo alto contra la pared.',
    'Atrápalo y baja directo a la siguiente.',
  ],
  'NECK.STRETCH': [
    'Siéntate o párate derecho e inclina la cabeza a un lado.',
    'Apoya la mano en ella sin jalar.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'FOAM.ROLL.QUADS': [
    'Acuéstate boca abajo con el rodillo bajo los muslos.',
    'Rueda despacio de la cadera hasta arriba de las rodillas.',
    'Quédate unas respiraciones en los puntos sensibles.',
  ],
  'DECLINE.DUMBBELL.BENCH.PRESS': [
    'Acuéstate cabeza abajo en el banco con las mancuernas en los muslos y llévalas sobre el pecho.',
    'Bájalas a los lados del pecho inferior.',
    'Empújalas hasta estirar los brazos.',
  ],
  'BARBELL.FLOOR.PRESS': [
    'Acuéstate bajo una barra baja con las rodillas dobladas y sácala del rack.',
    'Bájala hasta que los brazos descansen en el suelo y haz una pausa.',
    'Empújala desde ahí.',
  ],
  'RESISTANCE.BAND.CHEST.PRESS': [
    'Pasa la banda por la parte alta de la espalda y toma un extremo en cada mano.',
    'Empuja al frente desde el pecho hasta estirar los brazos.',
    'Regresa despacio mientras la banda jala.',
  ],
  'WEIGHTED.PUSH-UP': [
    'Ponte un chaleco o pide que te pongan un disco en la parte alta de la espalda.',
    'Baja en línea recta.',
    'Sube sin dejar caer la cadera.',
  ],
  'LANDMINE.PRESS': [
    'Sostén el extremo de la barra en el hombro e inclínate un poco hacia ella.',
    'Empújala hacia arriba y al frente hasta estirar el brazo.',
    'Bájala al hombro y cambia de lado después de la serie.',
  ],
  'DUMBBELL.PUSH.PRESS': [
    'Sostén las mancuernas en los hombros y dobla un poco las rodillas.',
    'Impúlsate hacia arriba y deja que el impulso suba las pesas.',
    'Termina con los brazos rectos y bájalas despacio.',
  ],
  'DUMBBELL.UPRIGHT.ROW': [
    'Sostén las mancuernas delante de los muslos.',
    'Guía con los codos y sube las pesas pegadas al cuerpo hasta el pecho inferior.',
    'Bájalas despacio.',
  ],
  'MUSCLE-UP': [
    'Cuélgate de la barra y jala fuerte hacia el pecho inferior.',
    'Gira las muñecas sobre la barra e inclina el pecho al frente.',
    'Empuja hasta estirar los brazos y baja con control.',
  ],
  'ASSISTED.CHIN-UP': [
    'Ajusta cuánto peso te quita la máquina y arrodíllate en el cojín.',
    'Toma la barra con las palmas hacia ti y sube la barbilla sobre ella.',
    'Baja despacio.',
  ],
  'ROPE.STRAIGHT.ARM.PULLDOWN': [
    'Toma una cuerda en la polea alta e inclínate con los brazos rectos.',
    'Llévala en arco a los muslos y separa ahí los extremos.',
    'Déjala subir hasta sentir un estiramiento.',
  ],
  'RENEGADE.ROW': [
    'Aguanta en plancha con las manos en dos mancuernas y los pies separados.',
    'Lleva una mancuerna a la cadera sin girar el cuerpo.',
    'Bájala y haz el otro lado.',
  ],
  'KETTLEBELL.ROW': [
    'Apoya una mano en el muslo de delante e inclínate con la espalda recta.',
    'Lleva la pesa rusa a la cadera.',
    'Bájala hasta estirar el brazo y cambia de lado después de la serie.',
  ],
  'WIDE.GRIP.SEATED.CABLE.ROW': [
    'Toma una barra ancha y siéntate derecho con los pies en la plataforma.',
    'Llévala al pecho inferior con los codos hacia fuera.',
    'Déjala ir al frente hasta estirar los brazos.',
  ],
  'CROSS.BODY.HAMMER.CURL': [
    'Sostén las mancuernas a los lados con las palmas hacia dentro.',
    'Sube una cruzando el cuerpo al hombro contrario.',
    'Bájala y cambia de brazo.',
  ],
  'BEHIND.BODY.CABLE.CURL': [
    'Párate de espaldas a una polea baja, de modo que el brazo quede hacia atrás.',
    'Sube el agarre sin adelantar el codo.',
    'Bájalo hasta sentir un estiramiento.',
  ],
  'SINGLE.ARM.TRICEPS.PUSHDOWN': [
    'Toma un agarre en la polea alta con una mano y el codo al costado.',
    'Empújalo hacia abajo hasta estirar el brazo.',
    'Déjalo subir despacio y cambia de brazo después de la serie.',
  ],
  'SINGLE.ARM.OVERHEAD.TRICEPS.EXTENSION': [
    'Sostén una mancuerna sobre la cabeza con un brazo recto.',
    'Bájala detrás de la cabeza con el codo hacia arriba.',
    'Estira el brazo y cambia de lado después de la serie.',
  ],
  'CHAIR.SQUAT': [
    'Párate frente a una silla con los pies al ancho de la cadera.',
    'Siéntate despacio hasta apenas tocar el asiento.',
    'Levántate sin usar las manos.',
  ],
  'BODYWEIGHT.SINGLE.LEG.DEADLIFT': [
    'Párate en una pierna con esa rodilla suave.',
    'Inclínate mientras la otra pierna sube por detrás, con la espalda recta.',
    'Sube despacio y cambia de pierna después de la serie.',
  ],
  'FIRE.HYDRANT': [
    'Empieza a cuatro apoyos.',
    'Sube una rodilla a un lado sin inclinarte.',
    'Bájala despacio y cambia de lado después de la serie.',
  ],
  'SINGLE.LEG.EXTENSION': [
    'Recárgate y engancha un pie bajo el cojín.',
    'Estira esa pierna y aguanta un segundo.',
    'Bájala despacio y cambia de pierna después de la serie.',
  ],
  'HANDSTAND.HOLD': [
    'Pon las manos en el suelo a un palmo de una pared y sube los pies con impulso.',
    'Empuja el suelo y alinea el cuerpo.',
    'Aguanta y baja un pie a la vez.',
  ],
  'UP.DOWN.PLANK': [
    'Empieza en plancha sobre los antebrazos.',
    'Sube a una mano y luego a la otra.',
    'Baja otra vez y la próxima empieza con el otro brazo.',
  ],
  'WEIGHTED.DECLINE.SIT.UP': [
    'Engancha las piernas y sostén un disco en el pecho.',
    'Enróllate hasta quedar sentado.',
    'Regresa despacio sin dejarte caer.',
  ],
  'WEIGHTED.CRUNCH': [
    'Acuéstate boca arriba con las rodillas dobladas y un disco en el pecho.',
    'Despega los hombros del suelo.',
    'Bájalos despacio.',
  ],
  'OBLIQUE.CRUNCH': [
    'Acuéstate boca arriba y deja caer las rodillas dobladas a un lado.',
    'Despega los hombros.',
    'Bájalos despacio y cambia de lado después de la serie.',
  ],
  'DECLINE.CRUNCH': [
    'Engancha los pies y acuéstate en el banco.',
    'Sube hasta despegar los omóplatos del cojín.',
    'Baja despacio.',
  ],
  'KETTLEBELL.SNATCH': [
    'Balancea la pesa rusa hacia atrás entre las piernas con una mano.',
    'Lanza la cadera al frente y súbela pegada al cuerpo.',
    'Lleva la mano al techo para que caiga suave arriba.',
  ],
  'HANG.POWER.CLEAN': [
    'Sostén la barra en los muslos e inclínate un poco al frente.',
    'Salta, encoge los hombros y sube la barra pegada al cuerpo.',
    'Recíbela en los hombros en un cuarto de sentadilla.',
  ],
  'TRACK.RUNNING': [
    'Calienta con dos vueltas suaves.',
    'Corre cada vuelta a ritmo parejo en el carril interior.',
    'Camina o trota despacio entre las rápidas.',
  ],
  SHADOWBOXING: [
    'Párate con un pie adelante y las manos en la barbilla.',
    'Golpea al aire y regresa cada mano directo.',
    'Muévete sobre la parte delantera de los pies.',
  ],
  DANCING: [
    'Pon música que te guste.',
    'Muévete con todo el cuerpo sin parar.',
    'Haz los pasos más grandes para subir el esfuerzo.',
  ],
  'STANDING.TOE.TOUCH': [
    'Párate con los pies juntos y las rodillas suaves.',
    'Deja colgar el torso.',
    'Aguanta 30 segundos y sube despacio.',
  ],
  'LEG.SWING': [
    'Párate junto a una pared y agárrate.',
    'Balancea la pierna de fuera al frente y atrás, cada vez un poco más alto.',
    'Cambia de lado después de la serie.',
  ],
  'FOAM.ROLL.BACK': [
    'Acuéstate con el rodillo en la parte alta de la espalda y las manos detrás de la cabeza.',
    'Sube la cadera y rueda despacio entre la parte baja y la alta de los omóplatos.',
    'No ruedes sobre la espalda baja.',
  ],
  'WALL.SLIDE': [
    'Párate con la espalda, los codos y las manos en una pared.',
    'Desliza los brazos hacia arriba mientras sigan tocándola.',
    'Deslízalos hacia abajo hasta que los codos queden en las costillas.',
  ],
  'HANDSTAND.PUSH-UP': [
    'Sube a una parada de manos con los talones en una pared.',
    'Baja la cabeza con cuidado a un cojín o al suelo.',
    'Empuja hasta estirar los brazos.',
  ],
  'SINGLE.ARM.DUMBBELL.SHOULDER.PRESS': [
    'Párate con una mancuerna en el hombro y el abdomen firme.',
    'Empújala hacia arriba sin inclinarte a un lado.',
    'Bájala despacio y cambia de brazo después de la serie.',
  ],
  'RESISTANCE.BAND.LATERAL.RAISE': [
    'Párate sobre la banda con un extremo en cada mano.',
    'Sube los brazos a los lados hasta la altura de los hombros.',
    'Bájalos contra la resistencia.',
  ],
  'REVERSE.SNOW.ANGEL': [
    'Acuéstate boca abajo con las manos junto a la cadera, un poco despegadas.',
    'Lleva los brazos rectos hacia fuera y arriba hasta quedar junto a la cabeza.',
    'Regrésalos sin apoyarlos.',
  ],
  'SEATED.BAND.ROW': [
    'Siéntate con las piernas rectas y pasa la banda por los pies.',
    'Lleva los extremos a la cintura con la espalda derecha.',
    'Déjalos ir al frente despacio.',
  ],
  'BOX.SQUAT': [
    'Párate frente a un cajón con la barra en la parte alta de la espalda.',
    'Siéntate hacia atrás en el cajón sin dejarte caer.',
    'Levántate sin mecerte al frente.',
  ],
  'OVERHEAD.SQUAT': [
    'Sostén la barra sobre la cabeza con agarre ancho y brazos rectos.',
    'Baja con la barra sobre el centro de los pies.',
    'Levántate empujando la barra hacia el techo.',
  ],
  'COSSACK.SQUAT': [
    'Párate con los pies muy separados.',
    'Siéntate sobre una pierna mientras la otra queda recta, con la punta arriba.',
    'Sube y ve al otro lado.',
  ],
  'RESISTANCE.BAND.DEADLIFT': [
    'Párate en el centro de la banda y tómala cerca de los pies.',
    'Levántate con la espalda recta contra la resistencia.',
    'Lleva la cadera hacia atrás para bajar otra vez.',
  ],
  'SIDE.LYING.LEG.RAISE': [
    'Acuéstate de lado con las piernas rectas y una cadera sobre la otra.',
    'Sube la pierna de arriba con la punta al frente.',
    'Bájala despacio y cambia de lado después de la serie.',
  ],
  'SINGLE.LEG.HIP.THRUST': [
    'Apoya los omóplatos en un banco y levanta un pie.',
    'Sube la cadera empujando con el otro talón.',
    'Bájala despacio y cambia de pierna después de la serie.',
  ],
  'BARBELL.GLUTE.BRIDGE': [
    'Acuéstate boca arriba con la barra acolchada en la cadera y los pies cerca.',
    'Sube la cadera lo más alto que puedas.',
    'Bájala despacio.',
  ],
  'MINI.BAND.CLAMSHELL': [
    'Acuéstate de lado con una banda corta arriba de las rodillas dobladas.',
    'Abre la rodilla de arriba con los pies juntos.',
    'Ciérrala despacio y cambia de lado después de la serie.',
  ],
  'SMITH.MACHINE.CALF.RAISE': [
    'Párate con la parte delantera de los pies en un disco y la barra en la espalda.',
    'Ponte de puntas lo más alto que puedas.',
    'Deja bajar los talones por debajo del disco.',
  ],
  'POWER.SNATCH': [
    'Toma la barra muy abierta y súbela con la espalda recta.',
    'Salta cuando pase los muslos y jálala alto.',
    'Recíbela sobre la cabeza con los brazos rectos en un cuarto de sentadilla.',
  ],
  'DUMBBELL.CURL.TO.PRESS': [
    'Sube las mancuernas a los hombros.',
    'Gira las palmas al frente y empújalas sobre la cabeza.',
    'Regresa igual.',
  ],
  'SQUAT.THRUST': [
    'Baja en cuclillas y pon las manos en el suelo.',
    'Salta con los pies hacia atrás a una plancha.',
    'Regrésalos de un salto y levántate.',
  ],
  'BUTT.KICK': [
    'Corre en tu lugar.',
    'Lleva los talones a los glúteos.',
    'Quédate sobre la parte delantera de los pies con las rodillas abajo.',
  ],
  'RECUMBENT.BIKE': [
    'Ajusta el asiento para que la pierna quede casi recta en el punto más lejano.',
    'Recárgate y pedalea parejo.',
    'Sube la resistencia cuando sea fácil.',
  ],
  'SINGLE.LEG.STAND': [
    'Párate junto a una silla o una pared que puedas tocar.',
    'Levanta un poco un pie del suelo y mantén la cadera recta.',
    'Aguanta y cambia de pierna.',
  ],
  'TREE.POSE': [
    'Párate en una pierna y pon el otro pie en la pantorrilla o el muslo, no en la rodilla.',
    'Junta las manos y mira un punto fijo.',
    'Aguanta y cambia de pierna.',
  ],
  'WARRIOR.I': [
    'Lleva un pie muy atrás y gíralo un poco hacia fuera.',
    'Dobla la rodilla de delante y sube los brazos.',
    'Aguanta unas respiraciones y cambia de lado.',
  ],
  'HAPPY.BABY': [
    'Acuéstate boca arriba y toma los pies por fuera.',
    'Lleva las rodillas hacia las axilas.',
    'Mécete suavemente de lado a lado.',
  ],
  '90.90.HIP.SWITCH': [
    'Siéntate con las dos rodillas en ángulo recto, una pierna delante y otra a un lado.',
    'Levanta las rodillas y gíralas al otro lado.',
    'Siéntate derecho y ve despacio.',
  ],
  'DUMBBELL.SQUEEZE.PRESS': [
    'Acuéstate y aprieta dos mancuernas una contra otra sobre el pecho.',
    'Bájalas al pecho sin que se separen.',
    'Empuja hacia arriba y sigue apretando.',
  ],
  'SUSPENSION.PUSH-UP': [
    'Toma los agarres con los brazos rectos e inclínate en plancha.',
    'Baja entre ellos con los agarres cerca.',
    'Sube manteniéndolos firmes.',
  ],
  'HAND.RELEASE.PUSH-UP': [
    'Baja hasta que el pecho descanse en el suelo.',
    'Levanta las dos manos un momento.',
    'Apóyalas y sube en una sola pieza.',
  ],
  'CABLE.FRONT.RAISE': [
    'Párate de espaldas a una polea baja con el agarre entre las piernas o a un lado.',
    'Súbelo al frente hasta la altura del hombro.',
    'Bájalo despacio.',
  ],
  'CABLE.EXTERNAL.ROTATION': [
    'Párate de lado a la polea con el codo en ángulo recto al costado.',
    'Gira el antebrazo hacia fuera sin mover el codo.',
    'Regresa despacio y cambia de lado después de la serie.',
  ],
  'BAND.EXTERNAL.ROTATION': [
    'Fija la banda a la altura del codo y párate de lado, con el codo doblado al costado.',
    'Gira el antebrazo hacia fuera sin mover el codo.',
    'Déjalo regresar despacio y cambia de brazo después de la serie.',
  ],
  'TABLE.ROW': [
    'Acuéstate bajo una mesa pesada y firme y toma el borde con las dos manos.',
    'Sube el pecho hasta ella con el cuerpo recto. Dobla las rodillas para hacerlo más fácil.',
    'Baja despacio.',
  ],
  'BAND.CURL': [
    'Párate en el centro de la banda y toma los extremos con las palmas al frente.',
    'Sube las manos a los hombros.',
    'Bájalas despacio.',
  ],
  'SINGLE.ARM.CABLE.CURL': [
    'Párate frente a una polea baja con el agarre en una mano.',
    'Súbelo con el codo al costado.',
    'Bájalo despacio y cambia de brazo después de la serie.',
  ],
  'EZ.BAR.OVERHEAD.EXTENSION': [
    'Sostén la barra sobre la cabeza con agarre estrecho.',
    'Bájala detrás de la cabeza con los codos hacia arriba.',
    'Estira los brazos.',
  ],
  'DUMBBELL.FRONT.SQUAT': [
    'Apoya un extremo de cada mancuerna en los hombros, con los codos al frente.',
    'Baja con el torso derecho.',
    'Levántate sin dejar caer los codos.',
  ],
  'WIDE.STANCE.LEG.PRESS': [
    'Pon los pies altos y separados con las puntas hacia fuera.',
    'Deja bajar el peso con las rodillas en línea con las puntas.',
    'Súbelo empujando con los talones.',
  ],
  'MINI.BAND.SQUAT': [
    'Ponte una banda corta arriba de las rodillas.',
    'Baja en sentadilla y empuja las rodillas hacia fuera contra ella.',
    'Levántate sin dejar que se cierren.',
  ],
  'BARBELL.REVERSE.LUNGE': [
    'Párate con la barra en la espalda.',
    'Da un paso atrás y baja hasta que esa rodilla casi toque el suelo.',
    'Empuja con el pie de delante para levantarte y cambia de pierna.',
  ],
  'SMITH.MACHINE.SPLIT.SQUAT': [
    'Párate en un paso largo bajo la barra, con casi todo el peso en el pie de delante.',
    'Baja recto hasta que la rodilla de atrás casi toque el suelo.',
    'Sube y cambia de pierna después de la serie.',
  ],
  'STAGGERED.STANCE.ROMANIAN.DEADLIFT': [
    'Párate con un pie medio paso atrás, apoyado solo en la punta.',
    'Lleva la cadera hacia atrás sobre la pierna de delante con la espalda recta.',
    'Levántate y cambia de pierna después de la serie.',
  ],
  'MONSTER.WALK': [
    'Ponte una banda corta en las piernas y dobla un poco las rodillas.',
    'Camina al frente con pasos amplios.',
    'Regresa caminando sin que los pies se junten.',
  ],
  'MINI.BAND.KICKBACK': [
    'Párate con una banda corta en los tobillos y agárrate de algo.',
    'Lleva una pierna recta hacia atrás sin inclinarte al frente.',
    'Regrésala despacio y cambia de pierna después de la serie.',
  ],
  'KNEE.PLANK': [
    'Apóyate en los antebrazos y las rodillas.',
    'Forma una línea recta de la cabeza a las rodillas.',
    'Aguanta y sigue respirando.',
  ],
  'PLANK.JACK': [
    'Aguanta en plancha sobre las manos.',
    'Salta separando y juntando los pies.',
    'Mantén quieta la cadera.',
  ],
  'CROSS.BODY.CRUNCH': [
    'Acuéstate boca arriba con un tobillo sobre la otra rodilla.',
    'Lleva el codo contrario hacia esa rodilla.',
    'Baja el hombro y cambia de lado después de la serie.',
  ],
  'JACKKNIFE.SIT.UP': [
    'Acuéstate estirado boca arriba.',
    'Siéntate y lleva las rodillas al pecho al mismo tiempo.',
    'Estírate otra vez sin apoyar los talones.',
  ],
  'SEATED.KNEE.TUCK': [
    'Siéntate en el suelo, recárgate en las manos y levanta los pies.',
    'Lleva las rodillas al pecho.',
    'Estira las piernas sin apoyarlas.',
  ],
  'BAND.PALLOF.PRESS': [
    'Fija la banda a la altura del pecho y párate de lado.',
    'Empuja las manos al frente y no dejes que la banda te gire.',
    'Regrésalas y cambia de lado después de la serie.',
  ],
  'KETTLEBELL.CLEAN.AND.PRESS': [
    'Balancea la pesa rusa hasta el hombro.',
    'Empújala sobre la cabeza.',
    'Bájala al hombro y déjala caer al siguiente balanceo.',
  ],
  'TUCK.JUMP': [
    'Párate con los pies al ancho de la cadera y flexiona un poco.',
    'Salta y lleva las rodillas al pecho.',
    'Cae suave y sigue.',
  ],
  'STEP.BACK.BURPEE': [
    'Baja en cuclillas y pon las manos en el suelo.',
    'Lleva los pies atrás uno tras otro y regrésalos.',
    'Levántate y estírate hacia el techo.',
  ],
  'SKI.ERG': [
    'Estírate hacia arriba y toma los agarres.',
    'Jálalos hacia abajo más allá de la cadera mientras doblas cadera y rodillas.',
    'Ponte derecho mientras los brazos suben otra vez.',
  ],
  'STAIR.RUNNING': [
    'Sube corriendo las escaleras con todo el pie en cada escalón.',
    'Usa los brazos.',
    'Baja caminando para recuperarte.',
  ],
  'WRIST.FLEXOR.STRETCH': [
    'Estira un brazo con la palma hacia arriba.',
    'Jala los dedos hacia abajo y atrás con la otra mano.',
    'Aguanta 30 segundos y cambia de mano.',
  ],
  'UPPER.BACK.STRETCH': [
    'Entrelaza las manos frente a ti y empújalas lejos.',
    'Redondea la espalda alta y deja bajar la cabeza.',
    'Aguanta 30 segundos.',
  ],
  'TRIANGLE.POSE': [
    'Párate con los pies separados y un pie girado hacia fuera.',
    'Inclínate sobre esa pierna y pon la mano en la espinilla, con el otro brazo arriba.',
    'Aguanta unas respiraciones y cambia de lado.',
  ],
  'BOAT.POSE': [
    'Siéntate e inclínate un poco hacia atrás.',
    'Sube los pies hasta que las espinillas queden horizontales, o estira las piernas.',
    'Aguanta con la espalda larga.',
  ],
  'BRIDGE.POSE': [
    'Acuéstate boca arriba con los pies cerca de ti.',
    'Sube la cadera y entrelaza las manos debajo.',
    'Aguanta unas respiraciones y baja despacio.',
  ],
  'LOW.LUNGE': [
    'Lleva un pie al frente y baja la otra rodilla al suelo.',
    'Deja bajar la cadera y sube los brazos.',
    'Aguanta unas respiraciones y cambia de lado.',
  ],
  'LEGS.UP.THE.WALL': [
    'Siéntate de lado a una pared y sube las piernas por ella.',
    'Acuéstate con los brazos a los lados.',
    'Quédate unos minutos y respira despacio.',
  ],
  'THORACIC.ROTATION': [
    'Acuéstate de lado con las rodillas dobladas y los brazos estirados al frente.',
    'Abre el brazo de arriba al otro lado y síguelo con la mirada.',
    'Ciérralo y cambia de lado después de la serie.',
  ],
  'HIP.CIRCLES': [
    'Párate con las manos en la cadera.',
    'Dibuja círculos grandes con ella.',
    'Cambia de dirección a la mitad.',
  ],
  'SHOULDER.PASS.THROUGH': [
    'Sostén una banda o toalla muy abierta frente a ti.',
    'Pásala sobre la cabeza y detrás de la espalda con los brazos rectos.',
    'Regresa igual. Ábrela más si te molesta.',
  ],
  'TORSO.TWIST': [
    'Párate con los pies al ancho de la cadera y los brazos sueltos.',
    'Gira a un lado y al otro y deja que los brazos se balanceen.',
    'Deja que los talones se levanten al girar.',
  ],
  'DEFICIT.PUSH-UP': [
    'Apóyate en dos soportes o mancuernas pesadas en el suelo.',
    'Baja el pecho por debajo de las manos hasta sentir un estiramiento.',
    'Sube hasta estirar los brazos.',
  ],
  'INCLINE.CABLE.FLY': [
    'Coloca un banco inclinado entre dos poleas bajas.',
    'Junta los agarres sobre el pecho superior con los codos un poco doblados.',
    'Abre los brazos despacio hasta sentir el pecho estirado.',
  ],
  'PLATE.FRONT.RAISE': [
    'Toma un disco por los lados delante de los muslos.',
    'Súbelo a la altura de los ojos con los brazos casi rectos.',
    'Bájalo despacio.',
  ],
  'CABLE.UPRIGHT.ROW': [
    'Párate cerca de una polea baja y sostén la barra delante de los muslos.',
    'Súbela pegada al cuerpo hasta que los codos queden a la altura de los hombros.',
    'Bájala despacio.',
  ],
  'PRONE.Y.RAISE': [
    'Acuéstate boca abajo con los brazos estirados en Y y los pulgares arriba.',
    'Sube los brazos lo más que puedas sin levantar la barbilla.',
    'Aguanta una respiración y bájalos.',
  ],
  'PRONE.LAT.PULL': [
    'Acuéstate boca abajo con los brazos estirados al frente, un poco despegados.',
    'Lleva los codos a las costillas como si jalaras una barra.',
    'Estira los brazos otra vez sin apoyarlos.',
  ],
  'BODYWEIGHT.GOOD.MORNING': [
    'Párate con las manos detrás de la cabeza.',
    'Lleva la cadera hacia atrás e inclínate hasta que la espalda quede casi horizontal.',
    'Levántate llevando la cadera al frente.',
  ],
  'PRONE.SWIMMER': [
    'Acuéstate boca abajo y despega un poco los brazos, el pecho y las piernas.',
    'Sube un brazo y la pierna contraria, y luego los otros, como al nadar.',
    'Sigue mirando al suelo.',
  ],
  'ZOTTMAN.CURL': [
    'Sube las mancuernas con las palmas hacia arriba.',
    'Arriba, gira las palmas hacia abajo.',
    'Bájalas despacio y gira otra vez las palmas hacia arriba.',
  ],
  'FLOOR.DIP': [
    'Siéntate con las manos en el suelo detrás de ti, los dedos hacia los pies, y sube la cadera.',
    'Dobla los codos hasta casi tocar el suelo.',
    'Empuja otra vez hacia arriba.',
  ],
  'BAND.OVERHEAD.TRICEPS.EXTENSION': [
    'Párate sobre un extremo de la banda y sostén el otro detrás de la cabeza.',
    'Estira los brazos hacia arriba.',
    'Baja las manos despacio detrás de la cabeza.',
  ],
  'BAND.SQUAT': [
    'Párate sobre la banda y sostén los extremos en los hombros.',
    'Baja con el pecho arriba.',
    'Levántate contra la resistencia.',
  ],
  'DOUBLE.KETTLEBELL.FRONT.SQUAT': [
    'Sostén dos pesas rusas en los hombros.',
    'Baja entre las rodillas con la espalda derecha.',
    'Levántate con las pesas cerca.',
  ],
  'HEEL.ELEVATED.GOBLET.SQUAT': [
    'Pon los talones en un disco y sostén un peso en el pecho.',
    'Baja con las rodillas al frente sobre las puntas.',
    'Levántate sin bloquear las rodillas de golpe.',
  ],
  'CURTSY.LUNGE': [
    'Da un paso hacia atrás cruzando detrás de la otra pierna.',
    'Baja hasta que el muslo de delante quede casi horizontal.',
    'Empuja para levantarte y cambia de lado.',
  ],
  'DUMBBELL.LATERAL.LUNGE': [
    'Sostén las mancuernas a los lados o una en el pecho.',
    'Da un paso amplio a un lado y siéntate sobre ese pie.',
    'Empuja para volver al centro y cambia de lado.',
  ],
  'CABLE.PULL.THROUGH': [
    'Párate de espaldas a una polea baja y sostén la cuerda entre las piernas.',
    'Lleva la cadera hacia atrás hasta sentir tensos los isquiotibiales.',
    'Levántate y aprieta los glúteos.',
  ],
  'SMITH.MACHINE.ROMANIAN.DEADLIFT': [
    'Párate cerca de la barra con los pies debajo de ella.',
    'Lleva la cadera hacia atrás y deja que la barra se deslice por los muslos.',
    'Lleva la cadera al frente para levantarte.',
  ],
  'STANDING.HIP.ABDUCTION': [
    'Agárrate de una silla o una pared.',
    'Sube una pierna a un lado sin inclinarte.',
    'Bájala despacio y cambia de pierna después de la serie.',
  ],
  'STANDING.LEG.CURL': [
    'Párate en una pierna con el cojín o la correa en el otro tobillo.',
    'Lleva ese talón al glúteo.',
    'Bájalo despacio y cambia de pierna después de la serie.',
  ],
  'RESISTANCE.BAND.LEG.CURL': [
    'Acuéstate boca abajo con la banda en los tobillos, fija detrás de ti.',
    'Lleva los talones a los glúteos.',
    'Déjalos regresar despacio.',
  ],
  'SEATED.DUMBBELL.CALF.RAISE': [
    'Siéntate con los pies apoyados y una mancuerna en cada rodilla.',
    'Sube los talones lo más que puedas.',
    'Bájalos despacio.',
  ],
  'L.SIT': [
    'Sostente con los brazos rectos y los hombros abajo.',
    'Sube las piernas rectas hasta que queden horizontales.',
    'Aguanta y sigue respirando.',
  ],
  'SIDE.PLANK.HIP.DIP': [
    'Aguanta en plancha lateral sobre el antebrazo.',
    'Baja la cadera hasta casi tocar el suelo.',
    'Súbela otra vez y cambia de lado después de la serie.',
  ],
  'BEAR.HOLD': [
    'Empieza a cuatro apoyos.',
    'Despega las rodillas un palmo del suelo con la espalda recta.',
    'Aguanta y sigue respirando.',
  ],
  'WEIGHTED.SIT.UP': [
    'Acuéstate boca arriba con las rodillas dobladas y un peso en el pecho.',
    'Siéntate por completo.',
    'Baja despacio.',
  ],
  'STANDING.KNEE.TO.ELBOW.CRUNCH': [
    'Párate con las manos en las orejas.',
    'Sube una rodilla y lleva hacia ella el codo contrario.',
    'Ponte derecho y cambia de lado.',
  ],
  'DUMBBELL.HANG.CLEAN': [
    'Sostén las mancuernas en los muslos e inclínate un poco al frente.',
    'Salta y súbelas pegadas al cuerpo.',
    'Recíbelas en los hombros con las rodillas dobladas.',
  ],
  'BROAD.JUMP': [
    'Lleva los brazos hacia atrás y dobla la cadera y las rodillas.',
    'Salta al frente lo más lejos que puedas.',
    'Cae suave en los dos pies y quédate quieto antes del siguiente salto.',
  ],
  'STEP.JACK': [
    'Da un paso a un lado y sube los dos brazos.',
    'Regresa al centro y bájalos.',
    'Ve al otro lado.',
  ],
  'MARCHING.IN.PLACE': [
    'Párate derecho.',
    'Sube las rodillas a la altura de la cadera, una tras otra.',
    'Acompaña con los brazos.',
  ],
  'STANDING.LAT.STRETCH': [
    'Toma el marco de una puerta o un poste con una mano por encima de la cabeza.',
    'Lleva la cadera hacia el otro lado.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'SEATED.SPINAL.TWIST': [
    'Siéntate y pasa un pie sobre la otra pierna.',
    'Gira hacia la rodilla de arriba y sostenla con el codo.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'HANDS.BEHIND.BACK.STRETCH': [
    'Entrelaza las manos detrás de ti.',
    'Estira los brazos y súbelos un poco, con el pecho abierto.',
    'Aguanta 30 segundos.',
  ],
  'STANDING.SIDE.BEND.STRETCH': [
    'Párate derecho y sube un brazo sobre la cabeza.',
    'Inclínate al otro lado.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'CHAIR.POSE': [
    'Párate con los pies juntos.',
    'Siéntate hacia atrás como en una silla y sube los brazos.',
    'Aguanta unas respiraciones.',
  ],
  'GARLAND.POSE': [
    'Baja en cuclillas profundas con los pies separados y las puntas hacia fuera.',
    'Presiona los codos contra las rodillas con las palmas juntas.',
    'Aguanta con la espalda larga.',
  ],
  'DEEP.SQUAT.HOLD': [
    'Baja lo más que puedas con los talones en el suelo.',
    'Empuja las rodillas hacia fuera con los codos.',
    'Quédate ahí y pasa el peso de un lado al otro.',
  ],
  'CALF.FOAM.ROLLING': [
    'Siéntate con una pantorrilla en el rodillo y sube la cadera.',
    'Rueda despacio del tobillo hasta debajo de la rodilla.',
    'Quédate unas respiraciones en los puntos sensibles y cambia de pierna.',
  ],
  'HAMSTRING.FOAM.ROLLING': [
    'Siéntate con un muslo en el rodillo y sube la cadera.',
    'Rueda despacio del glúteo hasta arriba de la rodilla.',
    'Quédate unas respiraciones en los puntos sensibles y cambia de pierna.',
  ],
  'IT.BAND.FOAM.ROLLING': [
    'Acuéstate de lado con el rodillo bajo el muslo.',
    'Rueda despacio de la cadera hasta arriba de la rodilla.',
    'Quita peso con el pie de arriba y cambia de lado.',
  ],
  'SHOULDER.ROLLS': [
    'Deja colgar los brazos.',
    'Dibuja círculos grandes con los hombros hacia atrás.',
    'Cambia de dirección a la mitad.',
  ],
  'SINGLE.ARM.DUMBBELL.BENCH.PRESS': [
    'Acuéstate con una mancuerna sobre el hombro y la otra mano en la cadera.',
    'Bájala junto al pecho sin que el cuerpo gire.',
    'Empuja hacia arriba y haz todas las repeticiones antes de cambiar de lado.',
  ],
  'CLAP.PUSH-UP': [
    'Baja como en una flexión.',
    'Empuja tan fuerte que las manos se despeguen del suelo y da una palmada.',
    'Cae con los codos suaves y pasa directo a la siguiente.',
  ],
  'SCAPULAR.PUSH-UP': [
    'Aguanta arriba de una flexión con los brazos rectos.',
    'Deja bajar el pecho entre los omóplatos.',
    'Empuja el suelo hasta redondear la espalda alta.',
  ],
  'SINGLE.ARM.CABLE.FLY': [
    'Párate de lado a la polea con el agarre a la altura del hombro.',
    'Cruza el brazo casi recto frente al pecho.',
    'Déjalo regresar hasta sentir un estiramiento.',
  ],
  'HALF.KNEELING.LANDMINE.PRESS': [
    'Apoya una rodilla en el suelo con el extremo de la barra en el hombro de ese lado.',
    'Empújala hacia arriba y al frente sin arquear la espalda.',
    'Bájala al hombro y cambia de lado después de la serie.',
  ],
  'BAND.LAT.PULLDOWN': [
    'Fija la banda arriba de ti, arrodíllate y toma un extremo en cada mano.',
    'Lleva los codos a los costados.',
    'Deja subir los brazos despacio.',
  ],
  'SCAPULAR.PULL-UP': [
    'Cuélgate de la barra con los brazos rectos.',
    'Lleva los hombros hacia abajo y atrás para subir un poco.',
    'Déjalos subir otra vez despacio.',
  ],
  'SMITH.MACHINE.ROW': [
    'Inclínate sobre la barra con la espalda recta.',
    'Gírala para soltarla de los ganchos y llévala a las costillas bajas.',
    'Bájala hasta estirar los brazos.',
  ],
  'DOORWAY.ROW': [
    'Párate en una puerta, toma el marco a la altura del pecho y pon los pies cerca.',
    'Inclínate hacia atrás hasta estirar los brazos.',
    'Acércate al marco y junta los omóplatos.',
  ],
  'BAND.GOOD.MORNING': [
    'Párate sobre la banda y pasa el otro extremo por el cuello y los hombros.',
    'Lleva la cadera hacia atrás e inclínate con la espalda recta.',
    'Lleva la cadera al frente para levantarte.',
  ],
  'SUITCASE.CARRY': [
    'Levántate con un peso en una mano.',
    'Camina derecho, como si llevaras lo mismo en las dos.',
    'Cambia de mano a la mitad.',
  ],
  'DUMBBELL.WRIST.CURL': [
    'Apoya los antebrazos en los muslos con las palmas arriba.',
    'Deja rodar las pesas a los dedos.',
    'Súbelas solo con las muñecas.',
  ],
  'CROSS.CABLE.TRICEPS.EXTENSION': [
    'Párate entre dos poleas altas y toma la izquierda con la mano derecha y la derecha con la izquierda.',
    'Estira los brazos hacia abajo y hacia fuera.',
    'Regresa hasta que las manos se crucen frente al pecho.',
  ],
  'ZERCHER.SQUAT': [
    'Sostén la barra en el pliegue de los codos, cerca del cuerpo.',
    'Baja hasta que los codos queden entre las rodillas.',
    'Levántate con el pecho arriba.',
  ],
  'SISSY.SQUAT': [
    'Agárrate de algo y ponte de puntas.',
    'Dobla las rodillas al frente e inclínate hacia atrás, con cadera y espalda en una línea.',
    'Estira las rodillas para subir.',
  ],
  'SQUAT.HOLD': [
    'Baja hasta que los muslos queden horizontales.',
    'Quédate ahí con el pecho arriba y los talones en el suelo.',
    'Levántate antes de que las rodillas se cierren.',
  ],
  'BARBELL.SPLIT.SQUAT': [
    'Párate en un paso largo con la barra en la espalda.',
    'Baja recto hasta que la rodilla de atrás casi toque el suelo.',
    'Sube y cambia de pierna después de la serie.',
  ],
  'KETTLEBELL.ROMANIAN.DEADLIFT': [
    'Párate con una pesa rusa delante de los muslos.',
    'Lleva la cadera hacia atrás y baja la pesa pegada a las piernas con la espalda recta.',
    'Lleva la cadera al frente para levantarte.',
  ],
  'FROG.PUMP': [
    'Acuéstate boca arriba con las plantas de los pies juntas y las rodillas hacia fuera.',
    'Sube la cadera y aprieta los glúteos.',
    'Bájala sin descansar en el suelo.',
  ],
  'GLUTE.BRIDGE.MARCH': [
    'Sube la cadera a un puente.',
    'Levanta un pie sin dejar caer la cadera.',
    'Bájalo y levanta el otro.',
  ],
  'STANDING.GLUTE.KICKBACK': [
    'Agárrate de una silla o una pared.',
    'Lleva una pierna recta hacia atrás y aprieta los glúteos.',
    'Regrésala despacio y cambia de pierna después de la serie.',
  ],
  'SLIDING.LEG.CURL': [
    'Acuéstate boca arriba con los talones en una toalla sobre un piso liso y sube la cadera.',
    'Deja deslizar los talones hasta casi estirar las piernas.',
    'Regrésalos sin dejar caer la cadera.',
  ],
  'HAMSTRING.WALKOUT': [
    'Sube la cadera a un puente.',
    'Aleja los talones con pasos cortos hasta casi estirar las piernas.',
    'Regresa sin dejar caer la cadera.',
  ],
  'TIBIALIS.RAISE': [
    'Recarga la espalda en una pared con los talones a un pie de distancia.',
    'Sube las puntas de los pies hacia las espinillas.',
    'Bájalas despacio.',
  ],
  'SINGLE.LEG.DUMBBELL.CALF.RAISE': [
    'Párate en una pierna con una mancuerna de ese lado y agárrate con la otra mano.',
    'Ponte de puntas.',
    'Baja el talón despacio y cambia de pierna después de la serie.',
  ],
  'REVERSE.PLANK': [
    'Siéntate con las manos detrás de ti y las piernas rectas.',
    'Sube la cadera hasta que el cuerpo forme una línea.',
    'Aguanta y mira al techo.',
  ],
  'PLANK.HIP.DIP': [
    'Aguanta en plancha sobre los antebrazos.',
    'Baja la cadera a un lado hasta casi tocar el suelo.',
    'Pasa al otro lado.',
  ],
  'PLANK.KNEE.TO.ELBOW': [
    'Aguanta en plancha.',
    'Lleva una rodilla al codo del mismo lado.',
    'Regresa el pie y cambia de lado.',
  ],
  'BUTTERFLY.SIT.UP': [
    'Acuéstate boca arriba con las plantas de los pies juntas y las rodillas abiertas.',
    'Siéntate y toca los pies.',
    'Acuéstate hasta que las manos toquen el suelo detrás de ti.',
  ],
  'TOES.TO.BAR': [
    'Cuélgate de la barra.',
    'Sube las piernas rectas hasta que las puntas la toquen.',
    'Bájalas sin balancearte.',
  ],
  'DUMBBELL.DEVILS.PRESS': [
    'Pon las manos en dos mancuernas y haz una flexión.',
    'Acerca los pies de un salto y balancea las mancuernas entre las piernas.',
    'Llévalas sobre la cabeza en un solo movimiento y bájalas otra vez.',
  ],
  'HANG.SNATCH': [
    'Sostén la barra muy abierta en los muslos.',
    'Salta y jálala alto pegada al cuerpo.',
    'Métete debajo y recíbela sobre la cabeza.',
  ],
  'PUSH.JERK': [
    'Sostén la barra en los hombros y dobla un poco las rodillas.',
    'Impúlsala hacia arriba y dobla otra vez para recibirla con los brazos rectos.',
    'Ponte de pie debajo de ella.',
  ],
  'WEIGHTED.WALK': [
    'Ponte un chaleco o una mochila cargada y pegada a la espalda.',
    'Camina derecho a ritmo constante.',
    'Agrega peso solo cuando el camino sea fácil.',
  ],
  'INLINE.SKATING': [
    'Dobla las rodillas e inclínate un poco al frente.',
    'Empuja a un lado con un patín y deslízate en el otro.',
    'Usa casco y protecciones.',
  ],
  'WALL.BICEPS.STRETCH': [
    'Pon una palma en una pared detrás de ti a la altura del hombro.',
    'Gira despacio alejándote de ella.',
    'Aguanta 30 segundos y cambia de brazo.',
  ],
  'FROG.STRETCH': [
    'Arrodíllate con las rodillas muy separadas y apóyate en los antebrazos.',
    'Lleva la cadera hacia atrás hasta sentir el estiramiento.',
    'Aguanta 30 segundos y respira.',
  ],
  'CORPSE.POSE': [
    'Acuéstate boca arriba con los brazos y las piernas separados.',
    'Cierra los ojos y deja que todo se hunda en el suelo.',
    'Quédate unos minutos y sigue tu respiración.',
  ],
  'PELVIC.TILT': [
    'Acuéstate boca arriba con las rodillas dobladas.',
    'Pega la espalda baja al suelo inclinando la pelvis.',
    'Suelta despacio.',
  ],
  'GLUTE.FOAM.ROLLING': [
    'Siéntate en el rodillo con un tobillo sobre la otra rodilla.',
    'Inclínate a ese lado y rueda despacio.',
    'Quédate unas respiraciones en los puntos sensibles y cambia de lado.',
  ],
  'ARCHER.PUSH-UP': [
    'Empieza con las manos muy abiertas y los dedos hacia fuera.',
    'Baja hacia una mano mientras el otro brazo queda recto.',
    'Empuja al centro y ve al otro lado.',
  ],
  'SPIDERMAN.PUSH-UP': [
    'Baja y lleva una rodilla al codo del mismo lado.',
    'Regresa el pie mientras subes.',
    'Cambia de pierna cada vez.',
  ],
  'PUSH-UP.TO.SIDE.PLANK': [
    'Haz una flexión.',
    'Arriba, gira a un lado y lleva ese brazo al techo.',
    'Regresa y gira al otro lado después de la siguiente.',
  ],
  'RING.DIP': [
    'Sostente en las anillas con los brazos rectos y las manos un poco hacia fuera.',
    'Baja hasta que los hombros queden justo debajo de los codos.',
    'Sube con las anillas cerca de ti.',
  ],
  'ELEVATED.PIKE.PUSH-UP': [
    'Pon los pies en un banco y acerca las manos hasta que la cadera quede sobre los hombros.',
    'Baja la coronilla hacia el suelo.',
    'Sube hasta estirar los brazos.',
  ],
  'LEANING.LATERAL.RAISE': [
    'Agárrate de algo firme e inclínate alejándote, con una mancuerna en la mano libre.',
    'Súbela a un lado hasta que el brazo quede horizontal.',
    'Bájala despacio y cambia de lado después de la serie.',
  ],
  'SCAPTION.RAISE': [
    'Sostén mancuernas ligeras con los pulgares arriba.',
    'Súbelas entre el frente y el costado hasta la altura de los hombros.',
    'Bájalas despacio.',
  ],
  'INCLINE.Y.RAISE': [
    'Acuéstate con el pecho en un banco inclinado y deja colgar mancuernas ligeras.',
    'Sube los brazos al frente y hacia fuera, formando una Y con el cuerpo.',
    'Aguanta un momento y bájalos.',
  ],
  'DUMBBELL.REAR.DELT.ROW': [
    'Inclínate con la espalda recta y las mancuernas colgando.',
    'Lleva los codos a los lados y hacia arriba, lejos del cuerpo.',
    'Baja las pesas despacio.',
  ],
  'PRONE.T.RAISE': [
    'Acuéstate boca abajo con los brazos a los lados y los pulgares arriba.',
    'Junta los omóplatos y sube los brazos.',
    'Aguanta una respiración y bájalos.',
  ],
  'TRAP.BAR.SHRUG': [
    'Párate dentro de la barra y levántala con las piernas rectas.',
    'Sube los hombros en línea recta.',
    'Aguanta un segundo y déjalos bajar despacio.',
  ],
  'SMITH.MACHINE.SHRUG': [
    'Pon la barra a la altura de los muslos y gírala para soltarla.',
    'Sube los hombros hacia las orejas con los brazos rectos.',
    'Déjalos bajar despacio.',
  ],
  'HIGH.CABLE.ROW': [
    'Pon la polea por encima de la cabeza y toma la cuerda con una rodilla en el suelo.',
    'Jálala hacia abajo y atrás hasta la parte alta del pecho.',
    'Deja que los brazos se estiren otra vez.',
  ],
  'SUPERMAN.HOLD': [
    'Acuéstate boca abajo con los brazos estirados.',
    'Despega los brazos, el pecho y las piernas del suelo.',
    'Aguanta y sigue respirando.',
  ],
  'BAND.PUSHDOWN': [
    'Fija la banda arriba de ti y tómala con los codos a los lados.',
    'Empuja las manos hacia abajo hasta estirar los brazos.',
    'Déjalas subir despacio.',
  ],
  'REVERSE.GRIP.PUSHDOWN': [
    'Toma la barra en una polea alta con las palmas arriba.',
    'Empújala hacia abajo hasta estirar los brazos.',
    'Déjala subir despacio con los codos a los lados.',
  ],
  'CABLE.TRICEPS.KICKBACK': [
    'Inclínate frente a una polea baja con el brazo pegado al cuerpo.',
    'Estira el brazo hacia atrás.',
    'Dóblalo despacio y cambia de brazo después de la serie.',
  ],
  'BOX.PISTOL.SQUAT': [
    'Párate en una pierna frente a un banco.',
    'Siéntate despacio con la otra pierna estirada.',
    'Levántate sin balancearte.',
  ],
  'PULSE.SQUAT': [
    'Baja hasta que los muslos queden horizontales.',
    'Muévete un palmo arriba y abajo sin levantarte.',
    'Mantén el peso en los talones.',
  ],
  'GOBLET.REVERSE.LUNGE': [
    'Sostén un peso en el pecho con las dos manos.',
    'Da un paso atrás y baja hasta que esa rodilla casi toque el suelo.',
    'Sube empujando con el pie de delante y cambia de pierna.',
  ],
  'STEP.UP.WITH.KNEE.RAISE': [
    'Sube a un banco con un pie.',
    'Empuja y lleva la otra rodilla a la altura de la cadera.',
    'Baja y cambia de pierna.',
  ],
  'LUNGE.WITH.TWIST': [
    'Da un paso largo al frente y baja en un desplante.',
    'Gira el torso sobre la pierna de delante.',
    'Regresa, empuja para subir y cambia de pierna.',
  ],
  'SINGLE.ARM.KETTLEBELL.SWING': [
    'Balancea la pesa rusa hacia atrás entre las piernas con una mano.',
    'Lanza la cadera al frente para que flote hasta el pecho.',
    'Déjala caer al siguiente balanceo y cambia de mano después de la serie.',
  ],
  'GLUTE.BRIDGE.HOLD': [
    'Acuéstate boca arriba con las rodillas dobladas.',
    'Sube la cadera y aprieta los glúteos.',
    'Aguanta y sigue respirando.',
  ],
  'CABLE.HIP.ABDUCTION': [
    'Sujeta una polea baja al tobillo más lejano.',
    'Sube esa pierna a un lado.',
    'Bájala despacio y cambia de pierna después de la serie.',
  ],
  'BALL.LEG.CURL': [
    'Acuéstate boca arriba con los talones en la pelota y sube la cadera.',
    'Acerca la pelota con los talones.',
    'Aléjala despacio con la cadera arriba.',
  ],
  'GLUTE.HAM.RAISE': [
    'Engancha los pies con las rodillas justo detrás del cojín.',
    'Baja el torso recto hasta que quede horizontal.',
    'Sube doblando las rodillas.',
  ],
  'KNEELING.SIDE.PLANK': [
    'Acuéstate de lado sobre el antebrazo con las rodillas dobladas.',
    'Sube la cadera hasta quedar recto de la cabeza a las rodillas.',
    'Aguanta y cambia de lado.',
  ],
  'HOLLOW.ROCK': [
    'Acuéstate boca arriba y despega un poco los hombros y las piernas rectas.',
    'Mécete adelante y atrás sin cambiar de forma.',
    'Mantén la espalda baja en el suelo.',
  ],
  'BALL.CRUNCH': [
    'Acuéstate con la espalda baja en la pelota y los pies apoyados.',
    'Sube los hombros enrollándote.',
    'Recuéstate despacio sobre la pelota hasta sentir estirado el abdomen.',
  ],
  'HANGING.OBLIQUE.KNEE.RAISE': [
    'Cuélgate de la barra.',
    'Sube las rodillas hacia un lado.',
    'Bájalas y ve al otro lado.',
  ],
  'WINDSHIELD.WIPER': [
    'Acuéstate boca arriba con los brazos abiertos y las piernas rectas hacia arriba.',
    'Baja las piernas a un lado sin levantar los hombros.',
    'Súbelas y ve al otro lado.',
  ],
  'LYING.HIP.RAISE': [
    'Acuéstate boca arriba con las piernas rectas hacia arriba.',
    'Empuja los pies al techo para que la cadera se despegue del suelo.',
    'Bájala despacio.',
  ],
  'ALTERNATING.LEG.LOWER': [
    'Acuéstate boca arriba con las piernas rectas hacia arriba.',
    'Baja una pierna hasta casi tocar el suelo, con la espalda baja pegada.',
    'Súbela y baja la otra.',
  ],
  'BAND.WOODCHOPPER': [
    'Fija la banda arriba y párate de lado.',
    'Jálala hacia abajo cruzando el cuerpo hasta la cadera más lejana.',
    'Regresa despacio y cambia de lado después de la serie.',
  ],
  'STANDING.SIDE.CRUNCH': [
    'Párate con las manos en las orejas.',
    'Sube una rodilla a un lado y lleva ese codo hacia ella.',
    'Ponte derecho y cambia de lado después de la serie.',
  ],
  'SPLIT.JERK': [
    'Sostén la barra en los hombros y dobla un poco las rodillas.',
    'Impúlsala hacia arriba y salta a un paso abierto, un pie adelante y otro atrás.',
    'Bloquea los brazos y junta los pies.',
  ],
  'KETTLEBELL.HIGH.PULL': [
    'Párate con los pies separados sobre una pesa rusa y tómala con las dos manos.',
    'Levántate rápido y súbela al pecho con los codos altos.',
    'Déjala bajar y pasa a la siguiente.',
  ],
  'KETTLEBELL.THRUSTER': [
    'Baja en sentadilla con las pesas rusas en los hombros.',
    'Levántate rápido y empújalas sobre la cabeza.',
    'Bájalas a los hombros mientras bajas otra vez.',
  ],
  'STAR.JUMP': [
    'Flexiona un poco con los brazos a los lados.',
    'Salta y estira brazos y piernas como una estrella.',
    'Cae suave con los pies juntos.',
  ],
  'LATERAL.HOP': [
    'Imagina una línea en el suelo.',
    'Sáltala con los dos pies, de ida y vuelta.',
    'Cae suave y quédate abajo.',
  ],
  'CROSS.COUNTRY.SKIING': [
    'Empuja con un esquí y deslízate en el otro.',
    'Clava el bastón contrario y empújalo más allá de la cadera.',
    'Encuentra un ritmo que puedas mantener.',
  ],
  'SLED.PULL': [
    'Fija una correa al trineo y tómala con los brazos rectos.',
    'Camina hacia atrás con las rodillas dobladas.',
    'Da pasos cortos y constantes.',
  ],
  'WRIST.EXTENSOR.STRETCH': [
    'Estira un brazo con la palma hacia abajo.',
    'Presiona el dorso de la mano hacia ti.',
    'Aguanta 30 segundos y cambia de mano.',
  ],
  'SIDE.LYING.QUAD.STRETCH': [
    'Acuéstate de lado y toma el pie de arriba por detrás.',
    'Lleva la cadera un poco al frente.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'SEATED.STRADDLE.STRETCH': [
    'Siéntate con las piernas muy abiertas y las rodillas hacia arriba.',
    'Camina con las manos al frente con la espalda recta.',
    'Aguanta 30 segundos.',
  ],
  'WARRIOR.III': [
    'Párate en una pierna e inclínate al frente.',
    'Estira la otra pierna atrás hasta formar una línea horizontal.',
    'Aguanta unas respiraciones y cambia de lado.',
  ],
  'UPWARD.FACING.DOG': [
    'Acuéstate boca abajo con las manos junto a las costillas.',
    'Empuja hasta estirar los brazos y despegar los muslos.',
    'Abre el pecho y aguanta.',
  ],
  'SPHINX.POSE': [
    'Acuéstate boca abajo y apóyate en los antebrazos, con los codos bajo los hombros.',
    'Levanta el pecho y deja bajar los hombros.',
    'Aguanta unas respiraciones.',
  ],
  'THREAD.THE.NEEDLE': [
    'Empieza a cuatro apoyos.',
    'Desliza un brazo por debajo del otro hasta apoyar ese hombro en el suelo.',
    'Aguanta unas respiraciones y cambia de lado.',
  ],
  'ANKLE.ROCK': [
    'Apoya una rodilla frente a una pared con el otro pie a un palmo de ella.',
    'Lleva esa rodilla a la pared con el talón en el suelo.',
    'Regresa y cambia de pie después de la serie.',
  ],
  'WALKING.KNEE.HUG': [
    'Da un paso y lleva la otra rodilla al pecho.',
    'Ponte de puntas un momento.',
    'Da un paso al frente y cambia de pierna.',
  ],
  'TOY.SOLDIER': [
    'Estira un brazo al frente.',
    'Sube hacia él la pierna contraria, recta y con control.',
    'Da un paso al frente y cambia de lado.',
  ],
  'CHIN.TUCK': [
    'Siéntate o párate derecho y mira al frente.',
    'Lleva la barbilla recta hacia atrás, como para hacer papada.',
    'Aguanta tres segundos y suelta.',
  ],
  'BELLY.BREATHING': [
    'Acuéstate boca arriba con una mano en el abdomen.',
    'Inhala por la nariz hasta que la mano suba.',
    'Saca el aire despacio, el doble de tiempo.',
  ],
  'KETTLEBELL.FLOOR.PRESS': [
    'Acuéstate en el suelo con las rodillas dobladas y una pesa rusa apoyada en cada antebrazo.',
    'Empújalas hacia arriba hasta estirar los brazos.',
    'Bájalas hasta que los brazos toquen el suelo.',
  ],
  'SINGLE.ARM.PUSH-UP': [
    'Separa los pies y pon una mano bajo el pecho y la otra en la espalda.',
    'Baja despacio sin girar.',
    'Sube con todo el cuerpo firme.',
  ],
  'HINDU.PUSH-UP': [
    'Empieza con la cadera alta y las manos y los pies en el suelo.',
    'Baja al frente para que el pecho pase entre las manos y sube en un arco.',
    'Lleva la cadera hacia atrás y arriba al inicio.',
  ],
  'BAND.CHEST.FLY': [
    'Fija la banda detrás de ti a la altura del pecho y toma un extremo en cada mano.',
    'Junta las manos frente al pecho con los brazos casi rectos.',
    'Ábrelos despacio contra la resistencia.',
  ],
  'NEGATIVE.DIP': [
    'Sube con un salto o un paso hasta sostenerte con los brazos rectos.',
    'Baja lo más despacio que puedas, cinco segundos o más.',
    'Apoya los pies y sube otra vez.',
  ],
  'DOUBLE.KETTLEBELL.PRESS': [
    'Sostén dos pesas rusas en los hombros, apoyadas en los antebrazos.',
    'Empuja las dos hacia arriba hasta estirar los brazos.',
    'Bájalas despacio a los hombros.',
  ],
  'KNEELING.CABLE.PULLDOWN': [
    'Arrodíllate bajo una polea alta con un agarre en cada mano.',
    'Lleva los codos a las costillas.',
    'Deja subir los brazos hasta sentir un estiramiento.',
  ],
  'CHEST.TO.BAR.PULL-UP': [
    'Cuélgate con las manos un poco más abiertas que los hombros.',
    'Jala fuerte hasta que el pecho toque la barra.',
    'Baja hasta estirar los brazos.',
  ],
  'BAND.STRAIGHT.ARM.PULLDOWN': [
    'Fija la banda arriba y toma un extremo en cada mano, con los brazos rectos al frente.',
    'Lleva las manos a los muslos.',
    'Déjalas subir despacio.',
  ],
  'KETTLEBELL.HALO': [
    'Sostén una pesa rusa ligera al revés frente al pecho.',
    'Muévela en un círculo cerrado alrededor de la cabeza.',
    'Cambia de dirección después de cada vuelta.',
  ],
  'REVERSE.WRIST.CURL': [
    'Siéntate con los antebrazos en los muslos, las palmas abajo y las muñecas más allá de las rodillas.',
    'Sube el dorso de las manos.',
    'Bájalo despacio.',
  ],
  'INCLINE.HAMMER.CURL': [
    'Recárgate en un banco inclinado con los brazos colgando y las palmas enfrentadas.',
    'Sube las pesas sin girar las manos.',
    'Bájalas hasta estirar los brazos.',
  ],
  'CLOSE.GRIP.BARBELL.CURL': [
    'Toma la barra con las manos más cerradas que los hombros.',
    'Súbela sin balancearte.',
    'Bájala hasta estirar los brazos.',
  ],
  'BAND.HAMMER.CURL': [
    'Párate sobre la banda y tómala con las palmas hacia dentro.',
    'Sube sin girar las manos.',
    'Baja despacio contra la resistencia.',
  ],
  'LEG.RESISTED.BICEPS.CURL': [
    'Siéntate y toma un muslo por debajo, justo arriba de la rodilla.',
    'Súbelo mientras la pierna empuja hacia abajo contra la mano.',
    'Cede despacio y cambia de brazo después de la serie.',
  ],
  '21S.BICEPS.CURL': [
    'Sube de los brazos rectos a la mitad, siete veces.',
    'Sube de la mitad hasta arriba, siete veces.',
    'Haz siete completas sin descanso.',
  ],
  'WEIGHTED.BENCH.DIP': [
    'Pon las manos en un banco detrás de ti y pide que te pongan un disco en los muslos.',
    'Baja hasta que los codos queden en ángulo recto.',
    'Sube hasta estirar los brazos.',
  ],
  'BODYWEIGHT.TRICEPS.EXTENSION': [
    'Pon las manos en el borde de un banco y forma una línea recta de la cabeza a los talones.',
    'Dobla solo los codos hasta que la frente quede debajo del borde.',
    'Estira los brazos.',
  ],
  'SMITH.MACHINE.CLOSE.GRIP.PRESS': [
    'Acuéstate bajo la barra y tómala al ancho de los hombros.',
    'Bájala al pecho inferior con los codos cerca.',
    'Empújala hacia arriba.',
  ],
  'LANDMINE.SQUAT': [
    'Sostén el extremo de la barra en el pecho con las dos manos.',
    'Baja y deja que la barra te lleve un poco hacia atrás.',
    'Levántate inclinándote hacia ella.',
  ],
  'BARBELL.WALKING.LUNGE': [
    'Párate con la barra en la espalda y espacio delante.',
    'Da un paso al frente y baja en un desplante.',
    'Pasa la otra pierna al siguiente.',
  ],
  'DEFICIT.DEADLIFT': [
    'Párate en un disco para que la barra quede más baja de lo normal.',
    'Tómala con la espalda recta.',
    'Empuja el suelo hasta quedar de pie.',
  ],
  'FEET.ELEVATED.GLUTE.BRIDGE': [
    'Acuéstate boca arriba con los talones en un banco.',
    'Sube la cadera hasta que el cuerpo quede recto.',
    'Bájala despacio.',
  ],
  'COPENHAGEN.PLANK': [
    'Acuéstate de lado con la pierna de arriba en un banco.',
    'Sube la cadera y presiona esa pierna hacia abajo.',
    'Aguanta y cambia de lado. Apoya la rodilla en el banco para hacerlo más fácil.',
  ],
  'SIDE.LYING.INNER.THIGH.RAISE': [
    'Acuéstate de lado y pon el pie de arriba delante de la pierna de abajo.',
    'Sube la pierna de abajo, recta y despacio.',
    'Bájala y cambia de lado después de la serie.',
  ],
  'DUMBBELL.DECLINE.SIT.UP': [
    'Engancha las piernas y sostén una mancuerna en el pecho.',
    'Enróllate hasta quedar sentado.',
    'Baja despacio, vértebra por vértebra.',
  ],
  'PILATES.HUNDRED': [
    'Acuéstate boca arriba, despega los hombros y estira las piernas abajo.',
    'Mueve los brazos rectos arriba y abajo con movimientos cortos.',
    'Inhala en cinco movimientos y saca el aire en cinco.',
  ],
  'LOW.TO.HIGH.CABLE.CHOP': [
    'Párate de lado a una polea baja y tómala con las dos manos.',
    'Jálala hacia arriba cruzando el cuerpo con los brazos largos y gira con ella.',
    'Regresa despacio y cambia de lado después de la serie.',
  ],
  'DUMBBELL.WOODCHOPPER': [
    'Sostén un peso con las dos manos junto a la cadera.',
    'Llévalo hacia arriba cruzando el cuerpo sobre el otro hombro.',
    'Bájalo despacio y cambia de lado después de la serie.',
  ],
  'POGO.JUMP': [
    'Párate derecho con las rodillas casi rectas.',
    'Salta desde los tobillos, rápido y bajo.',
    'Quédate sobre la parte delantera de los pies.',
  ],
  'SQUAT.JACK': [
    'Párate con los pies juntos.',
    'Salta separándolos a una sentadilla.',
    'Salta juntándolos y ponte derecho.',
  ],
  KAYAKING: [
    'Siéntate derecho con los pies en los apoyos.',
    'Mete la pala junto a las puntas de los pies y gira el torso para jalar.',
    'Sácala junto a la cadera y cambia de lado.',
  ],
  'DOUBLE.UNDERS': [
    'Salta la cuerda con los codos cerca.',
    'Salta un poco más alto y gira la cuerda dos veces con las muñecas.',
    'Cae suave sobre la parte delantera de los pies.',
  ],
  'BENT.KNEE.CALF.STRETCH': [
    'Párate frente a una pared con un pie detrás del otro.',
    'Dobla la rodilla de atrás y mantén ese talón en el suelo.',
    'Aguanta 30 segundos y cambia de pierna.',
  ],
  'STANDING.IT.BAND.STRETCH': [
    'Cruza una pierna detrás de la otra.',
    'Saca la cadera a ese lado e inclínate al contrario.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'CROW.POSE': [
    'Baja en cuclillas y pon las manos en el suelo, con las rodillas en lo alto de los brazos.',
    'Inclínate al frente hasta que los pies se despeguen.',
    'Mira al frente y aguanta.',
  ],
  'ANKLE.CIRCLES': [
    'Levanta un poco un pie.',
    'Dibuja círculos lentos con la punta.',
    'Cambia de dirección y luego de pie.',
  ],
  'PELVIC.FLOOR.SQUEEZE': [
    'Siéntate o acuéstate cómodo.',
    'Aprieta los músculos con los que aguantarías la orina, sin contener la respiración.',
    'Cuenta hasta cinco y suelta por completo.',
  ],
  'REVERSE.GRIP.BENCH.PRESS': [
    'Toma la barra con las palmas hacia la cara y las manos más abiertas que los hombros.',
    'Bájala al pecho inferior con los codos cerca.',
    'Empuja hacia arriba y un poco atrás. Pide a alguien que te pase la barra.',
  ],
  'MEDICINE.BALL.CHEST.PASS': [
    'Párate a un paso de una pared firme con el balón en el pecho.',
    'Lánzalo fuerte a la pared con las dos manos.',
    'Atrápalo suave y sigue de inmediato.',
  ],
  'CABLE.SHOULDER.PRESS': [
    'Párate entre dos poleas bajas y lleva los agarres a los hombros.',
    'Empújalos hacia arriba y un poco juntos.',
    'Bájalos despacio a los hombros.',
  ],
  'WALL.WALK': [
    'Acuéstate boca abajo con los pies en una pared.',
    'Empuja y camina con los pies por la pared y con las manos hacia ella.',
    'Baja tan despacio como subiste.',
  ],
  'BARBELL.FRONT.RAISE': [
    'Sostén la barra delante de los muslos con las palmas hacia abajo.',
    'Súbela a la altura de los hombros con los brazos casi rectos.',
    'Bájala sin echarte hacia atrás.',
  ],
  'RESISTANCE.BAND.FRONT.RAISE': [
    'Párate sobre la banda con un extremo en cada mano.',
    'Sube los brazos al frente hasta la altura de los hombros.',
    'Bájalos contra la resistencia.',
  ],
  'PRONE.W.RAISE': [
    'Acuéstate boca abajo con los codos doblados junto a las costillas, de modo que los brazos formen una W.',
    'Sube las manos y los codos a la vez.',
    'Junta los omóplatos una respiración y baja.',
  ],
  'SIDE.LYING.EXTERNAL.ROTATION': [
    'Acuéstate de lado con una mancuerna ligera y el codo doblado en las costillas.',
    'Gira el antebrazo hacia arriba sin mover el codo.',
    'Bájalo despacio y cambia de lado después de la serie.',
  ],
  'CABLE.SHRUG': [
    'Párate cerca de una polea baja y sostén la barra con los brazos rectos.',
    'Sube los hombros hacia las orejas.',
    'Aguanta un segundo y déjalos bajar despacio.',
  ],
  'ARCHER.PULL-UP': [
    'Cuélgate con un agarre muy ancho.',
    'Sube hacia una mano mientras el otro brazo se estira.',
    'Baja y ve al otro lado.',
  ],
  'GORILLA.ROW': [
    'Párate con los pies separados sobre dos pesas rusas y toma las dos con la espalda recta.',
    'Lleva una a la cadera mientras empujas la otra contra el suelo.',
    'Bájala y cambia de brazo.',
  ],
  'FEET.ELEVATED.INVERTED.ROW': [
    'Cuélgate bajo una barra baja con los talones en un banco.',
    'Lleva el pecho a la barra con el cuerpo recto.',
    'Baja hasta estirar los brazos.',
  ],
  'REVERSE.HYPEREXTENSION': [
    'Acuéstate con el abdomen en un banco y la cadera en el borde, agarrado por debajo.',
    'Sube las piernas hasta quedar en línea con la espalda.',
    'Bájalas despacio.',
  ],
  'OVERHEAD.CARRY': [
    'Empuja un peso sobre la cabeza y bloquea el brazo.',
    'Camina con pasos cortos y las costillas abajo.',
    'Cambia de brazo a la mitad del camino.',
  ],
  'TRAP.BAR.CARRY': [
    'Levanta la barra con la espalda recta.',
    'Camina con pasos cortos y rápidos y los hombros atrás.',
    'Bájala con las rodillas dobladas.',
  ],
  'HIGH.CABLE.CURL': [
    'Párate entre dos poleas altas con los brazos a los lados.',
    'Lleva los agarres a las orejas.',
    'Deja que los brazos se estiren despacio.',
  ],
  'SUSPENSION.BICEPS.CURL': [
    'Toma los agarres con las palmas arriba e inclínate hacia atrás con los brazos rectos.',
    'Sube llevando las manos a la frente.',
    'Baja despacio con los codos altos.',
  ],
  'DUMBBELL.REVERSE.CURL': [
    'Sostén las mancuernas con las palmas hacia abajo.',
    'Súbelas con las muñecas rectas.',
    'Bájalas despacio.',
  ],
  'SPHINX.PUSH-UP': [
    'Empieza en plancha sobre los antebrazos.',
    'Empuja con las manos hasta estirar los brazos.',
    'Baja los dos codos al suelo a la vez.',
  ],
  'DUMBBELL.CURTSY.LUNGE': [
    'Párate con una mancuerna a cada lado.',
    'Da un paso hacia atrás cruzando detrás de la otra pierna y baja.',
    'Sube empujando con el pie de delante y cambia de pierna.',
  ],
  'LATERAL.STEP.UP': [
    'Párate junto a un escalón con un pie encima.',
    'Empuja con ese pie hasta quedar de pie en el escalón.',
    'Baja despacio y cambia de lado después de la serie.',
  ],
  'REVERSE.NORDIC.CURL': [
    'Arrodíllate derecho con los pies detrás de ti.',
    'Inclínate hacia atrás desde las rodillas en línea recta.',
    'Sube con los muslos.',
  ],
  'BARBELL.CALF.RAISE': [
    'Párate con la barra en la espalda y los pies al ancho de la cadera.',
    'Ponte de puntas.',
    'Baja los talones despacio.',
  ],
  'DONKEY.CALF.RAISE': [
    'Párate en el borde de un escalón e inclínate sobre algo a la altura de la cadera.',
    'Ponte de puntas.',
    'Deja bajar los talones hasta sentir estiradas las pantorrillas.',
  ],
  'BENT.KNEE.CALF.RAISE': [
    'Párate con las rodillas bien dobladas y agárrate de algo.',
    'Sube los talones sin estirar las rodillas.',
    'Bájalos despacio.',
  ],
  'WEIGHTED.PLANK': [
    'Ponte en plancha y pide que te pongan el peso en la parte alta de la espalda, o usa un chaleco.',
    'Mantén una línea recta de la cabeza a los talones.',
    'Pide que te quiten el peso antes de descansar.',
  ],
  'PLANK.REACH': [
    'Aguanta en plancha sobre las manos con los pies separados.',
    'Estira un brazo al frente sin girar.',
    'Bájalo y estira el otro.',
  ],
  'BALANCE.BALL.PLANK': [
    'Apoya los antebrazos en la pelota y estira las piernas hacia atrás.',
    'Forma una línea recta de la cabeza a los talones.',
    'Aguanta y no dejes rodar la pelota.',
  ],
  'STANDING.CABLE.CRUNCH': [
    'Párate de espaldas a una polea alta y sostén la cuerda junto a las orejas.',
    'Redondea la espalda y lleva los codos hacia la cadera.',
    'Sube despacio.',
  ],
  'SINGLE.LEG.CURL.UP': [
    'Acuéstate boca arriba con una rodilla doblada y las manos bajo la espalda baja.',
    'Levanta un poco la cabeza y los hombros y aguanta unas respiraciones.',
    'Bájalos y cambia de pierna a la mitad de las repeticiones.',
  ],
  'LANDMINE.ROTATION': [
    'Sostén el extremo de la barra frente a la cara con las dos manos.',
    'Llévalo en arco a una cadera girando sobre el pie.',
    'Llévalo al otro lado.',
  ],
  'SHUTTLE.RUN': [
    'Marca dos líneas a unos pasos de distancia.',
    'Corre a una, toca el suelo y gira.',
    'Regresa tan rápido como llegaste.',
  ],
  'EXTENDED.SIDE.ANGLE': [
    'Dobla la rodilla de delante como en Guerrero II.',
    'Apoya ese antebrazo en el muslo y lleva el otro brazo sobre la cabeza.',
    'Aguanta unas respiraciones y cambia de lado.',
  ],
  'LIZARD.POSE': [
    'Lleva un pie al frente por fuera de las manos.',
    'Baja hacia los antebrazos.',
    'Aguanta unas respiraciones y cambia de lado.',
  ],
  'WRIST.CIRCLES': [
    'Entrelaza las manos o cierra los puños sin apretar.',
    'Dibuja círculos con las muñecas.',
    'Cambia de dirección a la mitad.',
  ],
  'LAT.FOAM.ROLLING': [
    'Acuéstate de lado con el rodillo bajo la axila y ese brazo estirado.',
    'Rueda despacio hacia las costillas.',
    'Cambia de lado después de un minuto.',
  ],
  'ADDUCTOR.ROCK.BACK': [
    'Empieza a cuatro apoyos y estira una pierna a un lado.',
    'Lleva la cadera hacia atrás con la espalda recta.',
    'Regresa al frente y cambia de pierna después de la serie.',
  ],
  'PLATE.SQUEEZE.PRESS': [
    'De pie, aprieta un disco entre las palmas frente al pecho.',
    'Empújalo al frente sin dejar de apretar.',
    'Regrésalo al pecho igual de despacio.',
  ],
  'PSEUDO.PLANCHE.PUSH-UP': [
    'Gira las manos hacia fuera y ponlas junto a las costillas.',
    'Inclínate al frente hasta que los hombros queden muy delante de las manos.',
    'Baja y sube sin perder la inclinación.',
  ],
  'SUSPENSION.CHEST.FLY': [
    'Inclínate al frente con los brazos rectos y un agarre en cada mano.',
    'Abre los brazos despacio hasta donde aguantes.',
    'Junta las manos para subir. Párate más derecho para hacerlo más fácil.',
  ],
  'SEATED.FLOOR.PRESS.OVERHEAD': [
    'Siéntate en el suelo con las piernas rectas y la barra en las clavículas.',
    'Empújala hacia arriba sin echarte hacia atrás.',
    'Bájala a las clavículas.',
  ],
  'SUSPENSION.FACE.PULL': [
    'Toma los agarres e inclínate hacia atrás con los brazos rectos.',
    'Sube llevando las manos junto a la cara, con los codos altos.',
    'Baja despacio.',
  ],
  'FLEXED.ARM.HANG': [
    'Lleva la barbilla sobre la barra con las palmas hacia ti.',
    'Quédate ahí y sigue respirando.',
    'Baja despacio antes de caerte.',
  ],
  'MEADOWS.ROW': [
    'Párate junto al extremo de la barra con los pies en ángulo recto a ella.',
    'Súbelo a la cadera con el codo un poco hacia fuera.',
    'Bájalo hasta sentir un estiramiento y cambia de lado después de la serie.',
  ],
  'SINGLE.ARM.LANDMINE.ROW': [
    'Párate a lo largo de la barra e inclínate con la espalda recta.',
    'Lleva el extremo a la cintura con una mano.',
    'Bájalo y cambia de lado después de la serie.',
  ],
  'SEAL.ROW': [
    'Acuéstate boca abajo en un banco elevado con la barra debajo.',
    'Sube la barra hasta que toque el banco.',
    'Bájala hasta estirar los brazos.',
  ],
  'TOWEL.ROW': [
    'Siéntate, pasa una toalla por los pies y toma los dos extremos.',
    'Lleva los codos hacia atrás mientras las piernas empujan la toalla.',
    'Cede despacio sin dejar de jalar.',
  ],
  'DRAG.CURL': [
    'Sostén la barra delante de los muslos.',
    'Lleva los codos hacia atrás y arrastra la barra pegada al cuerpo.',
    'Bájala igual.',
  ],
  'KETTLEBELL.CURL': [
    'Toma una pesa rusa por los lados del asa con las dos manos.',
    'Súbela al pecho con los codos a los lados.',
    'Bájala despacio.',
  ],
  'BAND.TRICEPS.KICKBACK': [
    'Párate sobre la banda, inclínate y toma los extremos con los codos altos.',
    'Estira los brazos hacia atrás.',
    'Dóblalos despacio.',
  ],
  'SUSPENSION.SQUAT': [
    'Toma los agarres y da pasos atrás hasta tensar las correas.',
    'Baja y deja que te ayuden con el equilibrio.',
    'Levántate jalando lo menos posible.',
  ],
  'STEP.DOWN': [
    'Párate en un escalón en una pierna.',
    'Dóblala despacio hasta que el otro talón toque el suelo.',
    'Sube sin empujar desde abajo y cambia de pierna después de la serie.',
  ],
  'BARBELL.STEP.UP': [
    'Párate frente a un cajón firme con la barra en la espalda.',
    'Pon encima un pie completo y empuja para subir.',
    'Baja despacio y cambia de pierna.',
  ],
  'CABLE.ROMANIAN.DEADLIFT': [
    'Párate donde la polea baja siga jalando cuando estés derecho.',
    'Lleva la cadera hacia atrás con la espalda recta.',
    'Levántate y aprieta los glúteos.',
  ],
  'DUMBBELL.SWING': [
    'Toma una mancuerna por un extremo con las dos manos.',
    'Balancéala hacia atrás entre las piernas y lanza la cadera al frente.',
    'Deja que suba sola a la altura del pecho.',
  ],
  'BANDED.SEATED.ABDUCTION': [
    'Siéntate en el borde de un banco con una banda corta arriba de las rodillas.',
    'Separa las rodillas lo más que puedas.',
    'Déjalas regresar despacio.',
  ],
  'SUSPENSION.LEG.CURL': [
    'Acuéstate boca arriba con los talones en las correas y sube la cadera.',
    'Lleva los talones a los glúteos.',
    'Déjalos alejarse despacio.',
  ],
  'RESISTANCE.BAND.LEG.EXTENSION': [
    'Siéntate con la banda en un tobillo, fija detrás de la silla.',
    'Estira esa pierna.',
    'Dóblala despacio y cambia de pierna después de la serie.',
  ],
  'CRAB.WALK': [
    'Siéntate con las manos detrás de ti y sube la cadera.',
    'Camina al frente con manos y pies.',
    'Regresa sin apoyar la cadera.',
  ],
  'SUSPENSION.KNEE.TUCK': [
    'Aguanta en plancha sobre las manos con los pies en las correas.',
    'Lleva las rodillas al pecho.',
    'Estira las piernas despacio.',
  ],
  'LONG.ARM.CRUNCH': [
    'Acuéstate boca arriba con las rodillas dobladas y los brazos estirados detrás de ti.',
    'Sube los hombros con los brazos junto a las orejas.',
    'Bájalos despacio.',
  ],
  'MEDICINE.BALL.ROTATIONAL.THROW': [
    'Párate de lado a una pared firme con el balón en la cadera más lejana.',
    'Gira y lánzalo fuerte contra la pared.',
    'Atrápalo y cambia de lado después de la serie.',
  ],
  'KETTLEBELL.WINDMILL': [
    'Sostén una pesa rusa sobre la cabeza y gira los pies hacia el lado contrario.',
    'Saca la cadera por debajo de ella y busca el suelo con la mano libre.',
    'Sube mirando la pesa y cambia de lado después de la serie.',
  ],
  CLUSTER: [
    'Lleva la barra del suelo a los hombros y recíbela en una sentadilla completa.',
    'Levántate y empújala sobre la cabeza en un solo movimiento.',
    'Regrésala al suelo para la siguiente repetición.',
  ],
  'CLEAN.PULL': [
    'Levanta la barra del suelo con la espalda recta.',
    'Salta y encoge los hombros cuando llegue a los muslos.',
    'Déjala bajar con los brazos largos.',
  ],
  'FROG.JUMP': [
    'Baja con los pies separados y las manos entre ellos.',
    'Salta al frente y hacia arriba.',
    'Cae suave en cuclillas.',
  ],
  SKIPPING: [
    'Avanza saltando y sube una rodilla a la altura de la cadera.',
    'Balancea el brazo contrario.',
    'Cae sobre la parte delantera del pie y cambia de pierna.',
  ],
  'CAMEL.POSE': [
    'Arrodíllate con las manos en la espalda baja.',
    'Levanta el pecho e inclínate hacia atrás.',
    'Busca los talones si puedes y aguanta.',
  ],
  'PUPPY.POSE': [
    'Empieza a cuatro apoyos.',
    'Camina con las manos al frente y deja bajar el pecho, con la cadera sobre las rodillas.',
    'Aguanta unas respiraciones.',
  ],
  'STAGGERED.PUSH-UP': [
    'Pon una mano un palmo delante de la otra.',
    'Baja el pecho entre ellas con los codos cerca.',
    'Sube y cambia las manos a la mitad de las repeticiones.',
  ],
  'DECLINE.DUMBBELL.FLY': [
    'Acuéstate cabeza abajo con las mancuernas sobre el pecho.',
    'Abre los brazos en un arco amplio con los codos un poco doblados.',
    'Junta las pesas otra vez por el mismo camino.',
  ],
  'STRAIGHT.BAR.DIP': [
    'Sostente sobre una barra con ella en la cadera.',
    'Baja el pecho a la barra con los codos hacia atrás.',
    'Sube hasta estirar los brazos.',
  ],
  'KETTLEBELL.SHRUG': [
    'Párate con una pesa rusa en cada mano.',
    'Sube los hombros hacia las orejas sin doblar los codos.',
    'Aguanta un segundo y déjalos bajar.',
  ],
  'LYING.NECK.EXTENSION': [
    'Acuéstate boca abajo con la cabeza fuera del banco y sostén un disco ligero en la nuca.',
    'Baja la cabeza despacio.',
    'Súbela hasta quedar en línea con la espalda.',
  ],
  'COMMANDO.PULL-UP': [
    'Párate de lado bajo la barra y tómala con una mano delante de la otra.',
    'Sube con la cabeza a un lado de ella.',
    'Baja y usa el otro lado la próxima vez.',
  ],
  'L.SIT.PULL-UP': [
    'Cuélgate y sube las piernas rectas hasta que queden horizontales.',
    'Mantenlas ahí y lleva la barbilla sobre la barra.',
    'Baja sin dejar caer las piernas.',
  ],
  'BARBELL.PULLOVER': [
    'Acuéstate en un banco y sostén la barra sobre el pecho con los codos un poco doblados.',
    'Bájala detrás de la cabeza hasta sentir un estiramiento.',
    'Regrésala sobre el pecho.',
  ],
  'SUSPENSION.Y.FLY': [
    'Inclínate hacia atrás con los brazos rectos al frente, agarrado de las correas.',
    'Sube los brazos hacia fuera en Y, lo que te pone derecho.',
    'Baja despacio.',
  ],
  'FRONT.RACK.CARRY': [
    'Sostén dos pesas rusas en los hombros con los codos cerca.',
    'Camina derecho con pasos cortos.',
    'Bájalas antes de que ceda la espalda.',
  ],
  'FARMERS.HOLD': [
    'Levanta dos pesos grandes con la espalda recta.',
    'Párate derecho y sostenlos a los lados.',
    'Bájalos con las rodillas dobladas.',
  ],
  'SHRIMP.SQUAT': [
    'Párate en una pierna y toma el otro pie por detrás.',
    'Dobla la pierna hasta que la otra rodilla toque el suelo.',
    'Levántate sin irte al frente.',
  ],
  'DEFICIT.REVERSE.LUNGE': [
    'Párate en un disco o cajón bajo con una mancuerna a cada lado.',
    'Da un paso atrás y baja más de lo que el suelo permitiría.',
    'Sube empujando con el pie de delante y cambia de pierna.',
  ],
  'PAUSED.DEADLIFT': [
    'Levanta la barra hasta justo debajo de las rodillas.',
    'Sostenla ahí dos segundos con la espalda recta.',
    'Termina el levantamiento.',
  ],
  'SNATCH.GRIP.DEADLIFT': [
    'Toma la barra muy abierta y siéntate un poco más abajo de lo normal.',
    'Levántala con la espalda recta y los brazos largos.',
    'Bájala cerca de las piernas.',
  ],
  'SUITCASE.DEADLIFT': [
    'Párate junto a un peso y tómalo con la espalda recta.',
    'Levántate sin inclinarte a un lado.',
    'Bájalo igual y cambia de lado después de la serie.',
  ],
  'CABLE.HIP.ADDUCTION': [
    'Sujeta una polea baja al tobillo más cercano.',
    'Lleva esa pierna delante de la otra.',
    'Déjala regresar despacio y cambia de pierna después de la serie.',
  ],
  'RAINBOW.KICK': [
    'Empieza a cuatro apoyos con una pierna estirada hacia atrás.',
    'Súbela y dibuja un arco de un lado al otro.',
    'Mantén quieta la cadera y cambia de pierna después de la serie.',
  ],
  'DUMBBELL.LEG.CURL': [
    'Acuéstate boca abajo en un banco con una mancuerna entre los pies.',
    'Súbela hacia los glúteos.',
    'Bájala despacio hasta casi estirar las piernas.',
  ],
  'SIDE.PLANK.LEG.RAISE': [
    'Aguanta en plancha lateral.',
    'Sube la pierna de arriba lo más que puedas.',
    'Aguanta y cambia de lado.',
  ],
  'BALANCE.BALL.STIR': [
    'Aguanta en plancha con los antebrazos en la pelota.',
    'Dibuja círculos pequeños con los codos.',
    'Cambia de dirección a la mitad de las repeticiones.',
  ],
  'BARBELL.ROLLOUT': [
    'Arrodíllate detrás de una barra con discos redondos y tómala al ancho de los hombros.',
    'Ruédala al frente mientras la espalda siga recta.',
    'Regrésala con el abdomen.',
  ],
  'MEDICINE.BALL.SIT.UP': [
    'Acuéstate boca arriba con las rodillas dobladas y el balón sobre la cabeza.',
    'Siéntate y lleva el balón sobre los pies.',
    'Baja despacio.',
  ],
  'DRAGON.FLAG': [
    'Acuéstate en un banco y agárrate detrás de la cabeza.',
    'Sube todo el cuerpo hasta apoyar solo los hombros.',
    'Baja en línea recta.',
  ],
  'CABLE.SIDE.BEND': [
    'Párate de lado a una polea baja con el agarre en la mano más cercana.',
    'Inclínate al lado contrario lo más que puedas.',
    'Regresa despacio y cambia de lado después de la serie.',
  ],
  'MAN.MAKER': [
    'Haz una flexión sobre dos mancuernas y rema una vez con cada una.',
    'Acerca los pies a las manos de un salto y lleva las pesas a los hombros.',
    'Baja en sentadilla y empújalas sobre la cabeza al levantarte.',
  ],
  'DEPTH.JUMP': [
    'Párate en un cajón y baja de él con un paso.',
    'Cae con los dos pies y salta de inmediato lo más alto que puedas.',
    'Cae suave y sube otra vez.',
  ],
  'DUMBBELL.SQUAT.JUMP': [
    'Sostén mancuernas ligeras a los lados y flexiona un poco.',
    'Salta lo más alto que puedas.',
    'Cae suave y dobla las rodillas de inmediato.',
  ],
  'SLEEPER.STRETCH': [
    'Acuéstate de lado con el brazo de abajo doblado frente a ti.',
    'Presiona ese antebrazo suavemente hacia el suelo.',
    'Aguanta 30 segundos y cambia de lado.',
  ],
  'HALF.MOON.POSE': [
    'Inclínate sobre una pierna con la mano en el suelo o en un bloque.',
    'Sube la otra pierna hasta la horizontal y abre la cadera.',
    'Aguanta unas respiraciones y cambia de lado.',
  ],
  'MOUNTAIN.POSE': [
    'Párate con los pies juntos y el peso repartido en ellos.',
    'Alarga el cuello y deja bajar los hombros.',
    'Respira parejo.',
  ],
  'SCORPION.STRETCH': [
    'Acuéstate boca abajo con los brazos abiertos.',
    'Lleva un pie por encima de la espalda hacia la mano contraria.',
    'Regresa despacio y cambia de lado.',
  ],
  'BOTTOMS.UP.KETTLEBELL.PRESS': [
    'Sostén una pesa rusa ligera al revés en el hombro y aprieta el asa.',
    'Empújala despacio para que no se voltee.',
    'Bájala igual de firme.',
  ],
  'STEERING.WHEEL.PLATE.TURN': [
    'Sostén un disco frente a ti a la altura de los hombros con las dos manos.',
    'Gíralo como un volante, a la izquierda y a la derecha.',
    'Mantén los brazos arriba hasta terminar la serie.',
  ],
  'CABLE.INTERNAL.ROTATION': [
    'Párate de lado a una polea a la altura del codo, con el codo doblado al costado.',
    'Gira el antebrazo frente al abdomen.',
    'Déjalo regresar despacio y cambia de brazo después de la serie.',
  ],
  'CUBAN.PRESS': [
    'Sube mancuernas ligeras hasta que la parte alta de los brazos quede horizontal.',
    'Gira los antebrazos hacia arriba hasta que las manos queden sobre los codos.',
    'Empuja hacia arriba y regresa igual.',
  ],
  'NECK.CURL': [
    'Acuéstate boca arriba con la cabeza justo fuera del banco. Al principio no uses peso.',
    'Lleva la barbilla hacia el pecho.',
    'Baja la cabeza despacio hasta la altura del banco.',
  ],
  'PLATE.PINCH': [
    'Sostén dos discos juntos entre el pulgar y los dedos, con los lados lisos hacia fuera.',
    'Párate derecho y aguanta.',
    'Bájalos antes de que se resbalen.',
  ],
  'GOBLET.CARRY': [
    'Sostén un peso contra el pecho con las dos manos.',
    'Camina derecho y sigue respirando.',
    'Gira despacio al final del camino.',
  ],
  'TOWEL.BICEPS.CURL': [
    'Mete un pie en el lazo de una toalla y toma los extremos.',
    'Sube mientras la pierna empuja hacia abajo.',
    'Cede despacio y cambia de pierna después de la serie.',
  ],
  'BEHIND.THE.BACK.WRIST.CURL': [
    'De pie, sostén la barra detrás de ti con las palmas hacia atrás.',
    'Déjala rodar a los dedos.',
    'Súbela con las muñecas.',
  ],
  'JM.PRESS': [
    'Acuéstate como para un press con agarre cerrado.',
    'Baja la barra hacia la garganta con los codos al frente, mitad press y mitad extensión.',
    'Empújala sobre el pecho.',
  ],
  'TATE.PRESS': [
    'Acuéstate con las mancuernas sobre el pecho y las palmas hacia los pies.',
    'Dobla los codos hacia fuera hasta que las pesas toquen el pecho.',
    'Estira los brazos.',
  ],
  'BARBELL.HACK.SQUAT': [
    'Párate delante de la barra y tómala por detrás de las piernas.',
    'Empuja con los pies hasta quedar derecho.',
    'Bájala pegada a las pantorrillas con la espalda recta.',
  ],
  'SPANISH.SQUAT': [
    'Pasa una banda fuerte por un poste y detrás de las dos rodillas, y da pasos atrás.',
    'Siéntate recto con las espinillas verticales.',
    'Levántate contra la resistencia.',
  ],
  'OVERHEAD.LUNGE': [
    'Sostén un peso sobre la cabeza con los brazos rectos.',
    'Da un paso al frente y baja con las costillas abajo.',
    'Sube y lleva la otra pierna al frente.',
  ],
  'CALF.RAISE.HOLD': [
    'Ponte de puntas lo más alto que puedas.',
    'Quédate ahí.',
    'Baja los talones despacio.',
  ],
  'SUSPENSION.FALLOUT': [
    'Toma los agarres frente a ti e inclínate con el cuerpo recto.',
    'Deja que los brazos se vayan sobre la cabeza.',
    'Regrésalos sin doblar la cadera.',
  ],
  'SUSPENSION.PIKE': [
    'Aguanta en plancha sobre las manos con los pies en las correas.',
    'Sube la cadera con las piernas rectas.',
    'Bájala hasta que el cuerpo quede recto.',
  ],
  'TUCK.HOLD': [
    'Sostente con los brazos rectos.',
    'Lleva las rodillas al pecho y mantenlas ahí.',
    'Empuja los hombros hacia abajo y respira.',
  ],
  'FROG.STAND': [
    'Baja en cuclillas con las manos en el suelo y las rodillas en los brazos.',
    'Inclínate al frente hasta que los pies se despeguen.',
    'Mantén el equilibrio y mira al frente.',
  ],
  'DUMBBELL.PLANK.DRAG': [
    'Aguanta en plancha amplia sobre las manos con una mancuerna junto a una de ellas.',
    'Pasa la mano por debajo de ti y arrástrala al otro lado.',
    'Haz lo mismo con el otro brazo.',
  ],
  'SNATCH.PULL': [
    'Toma la barra muy abierta y levántala con la espalda recta.',
    'Salta y encoge los hombros cuando llegue a la cadera.',
    'Déjala bajar con los brazos largos.',
  ],
  'LATERAL.BOX.JUMP': [
    'Párate junto a un cajón.',
    'Salta de lado sobre él con los dos pies.',
    'Baja caminando y cambia de lado después de la serie.',
  ],
  SPRAWL: [
    'Párate en guardia de pelea.',
    'Baja las manos al suelo y lanza las piernas hacia atrás hasta que la cadera quede baja.',
    'Salta de regreso a la guardia.',
  ],
  'KNEELING.SHIN.STRETCH': [
    'Arrodíllate y siéntate sobre los talones, con los empeines en el suelo.',
    'Inclínate un poco hacia atrás.',
    'Aguanta 30 segundos.',
  ],
  'TOWEL.PULL-UP': [
    'Cuelga dos toallas de la barra y agárrate de ellas.',
    'Sube hasta que las manos queden junto a los hombros.',
    'Baja despacio.',
  ],
  'BANDED.TOE.PULL': [
    'Siéntate con una pierna recta y la banda en ese pie, fija frente a ti.',
    'Lleva la punta hacia ti.',
    'Déjala ir despacio y cambia de pie después de la serie.',
  ],
  'WEIGHTED.LEG.RAISE': [
    'Acuéstate boca arriba con una mancuerna ligera entre los pies.',
    'Sube las piernas hasta que apunten al techo.',
    'Bájalas mientras la espalda siga en el suelo.',
  ],
  'KETTLEBELL.FIGURE.EIGHT': [
    'Párate con los pies separados en media sentadilla y la espalda recta.',
    'Pasa la pesa rusa alrededor de una pierna y por en medio a la otra mano.',
    'Sigue alrededor de la otra pierna.',
  ],
  'SNATCH.BALANCE': [
    'Párate con la barra en la espalda, tomada muy abierta.',
    'Flexiona y baja a una sentadilla completa mientras te metes bajo la barra.',
    'Levántate con ella sobre la cabeza.',
  ],
  'LANDMINE.THRUSTER': [
    'Sostén el extremo de la barra en el pecho y baja en sentadilla.',
    'Levántate rápido y empújala hacia arriba y al frente.',
    'Regrésala al pecho mientras bajas otra vez.',
  ],
  'BURPEE.PULL-UP': [
    'Haz un burpee bajo la barra.',
    'Salta, toma la barra y lleva la barbilla sobre ella.',
    'Suéltate y baja al siguiente.',
  ],
  'TOWEL.HANG': [
    'Cuelga una toalla de la barra y toma los dos extremos.',
    'Levanta los pies y cuélgate.',
    'Baja antes de que se abran las manos.',
  ],
  'JEFFERSON.SQUAT': [
    'Párate sobre la barra con un pie a cada lado y tómala por delante y por detrás de ti.',
    'Levántate con la espalda recta.',
    'Bájala y date la vuelta a la mitad de las repeticiones.',
  ],
};

/** Kinds of gyms, their teams, and what happens to classes. */
export const GYMS: Readonly<Record<string, string>> = {
  'My gyms: {name}': 'Mis gimnasios: {name}',
  '{title} on {day} at {time} is called off': '{title} del {day} a las {time} se cancela',
  '{title} on {day} at {time} is called off: {reason}': '{title} del {day} a las {time} se cancela: {reason}',
  'A place is free in {title} on {day} at {time}. The first to book it has it.':
    'Hay un lugar libre en {title} el {day} a las {time}. Es de quien lo reserve primero.',
  '{title} on {day} now begins at {time}': '{title} del {day} empieza ahora a las {time}',
  'A place is free': 'Hay un lugar libre',
  'Somebody else was faster': 'Alguien fue más rápido',
  'You are still on the waitlist for {title}.': 'Sigues en la lista de espera de {title}.',
  'You have a place in {title} on {day} at {time}': 'Tienes lugar en {title} el {day} a las {time}',
  'Yours (plan)': 'La tuya',
  'Missed {title} on {date}': 'Faltaste a {title} el {date}',
  'Cancelled {title} late on {date}': 'Cancelaste tarde {title} el {date}',
  CrossFit: 'CrossFit',
  BJJ: 'BJJ',
  MMA: 'MMA',
  Hybrid: 'Híbrido',
  'Fitness club': 'Club deportivo',
  'Class studio': 'Estudio de clases',
  Owner: 'Propietario',
  'the owner': 'propietario',
  'Runs everything, and alone can hand the gym over.': 'Dirige todo y es quien puede traspasar el gimnasio.',
  Admin: 'Administrador',
  'an admin': 'administrador',
  'Runs the gym: members, classes, team, payments and settings.':
    'Dirige el gimnasio: socios, clases, equipo, pagos y ajustes.',
  'Admins can’t hand the gym over.': 'Un administrador no puede traspasar el gimnasio.',
  'a coach': 'coach',
  'Runs classes, checks people in and keeps notes on members.':
    'Da clases, registra entradas y lleva notas de los socios.',
  'Coaches never see payments.': 'Los coaches nunca ven los pagos.',
  'Front desk': 'Recepción',
  'front desk staff': 'personal de recepción',
  'Checks people in, signs up new members, gives passes and freezes memberships.':
    'Registra entradas, inscribe a socios nuevos, da pases y congela membresías.',
  'The front desk never sees payments or the team.': 'La recepción nunca ve los pagos ni al equipo.',
};

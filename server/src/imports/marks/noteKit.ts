/**
 * Matches the label that opens a line about needed equipment, through its colon.
 */
export const KIT =
  /^\W*(?:you(?:['’]ll|\s+will)?\s+(?:have|need)|what\s+you(?:['’]ll)?\s+need|equipment(?:\s+needed)?|kit|gear|material|equipo|necesitas|necesitar[aá]s|tienes)\s*:/iu;

/** One honest way to read what people leave open. Where the ways differ, the person who brings the plan decides. */
export interface Reading {
  /** Of "3-5 sets" or "4-6 weeks". */
  pick: (low: number, high: number) => number;
  /** "A or B" is a choice at each workout. Otherwise B may stand in for A. */
  offersChoice: boolean;
  /** The unit of weights that stand without one. */
  weightUnit: 'KG' | 'LB';
  /** Ways without a unit are miles. */
  isInMiles?: boolean;
  /** "2,000 yd" above a swim */
  isInYards?: boolean;
  /** "25 m pool": how long a length is. */
  poolMetres?: number | undefined;
}

/** Whether an exercise has this name. */
export type IsExercise = (name: string) => boolean;

/** The two fields by which muscle groups are drawn. */
export const mockMuscleGroup = (muscleGroupCode: string, muscleGroupName: string) => ({
  muscleGroupCode,
  muscleGroupName,
});

/** A region of the body each, for which one of its groups stands. */
export const BUCKET_GROUPS = {
  chest: mockMuscleGroup('CHEST', 'Chest'),
  shoulders: mockMuscleGroup('SHOULDERS', 'Shoulders'),
  arms: mockMuscleGroup('BICEPS', 'Arms'),
  legs: mockMuscleGroup('QUADS', 'Legs'),
  core: mockMuscleGroup('CORE', 'Core'),
  back: mockMuscleGroup('BACK', 'Back'),
};

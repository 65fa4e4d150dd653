import { WorkoutListCard } from './WorkoutListCard';
import { WorkoutPoster } from './WorkoutPoster';
import type { WorkoutPosterCardProps } from './WorkoutPosterCardProps';

/** A workout as it is offered: a poster in a gallery, or a row of a list. */
export const WorkoutPosterCard = ({ variant = 'default', ...card }: WorkoutPosterCardProps) =>
  variant === 'list' ? <WorkoutListCard {...card} /> : <WorkoutPoster {...card} variant={variant} />;

import { Bone } from '#/components/kit/Bone';

/** A part of a coach's setup that isn't there yet. */
export const SetupSkeleton = () => <Bone height={112} borderRadius={20} />;

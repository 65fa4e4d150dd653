import { showsSection } from '../../access/showsSection.ts';
import { authenticate } from '../../account/authenticate.ts';
import { requirePerson } from '../../account/requirePerson.ts';
import { answer } from '../../api/answer.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerModule } from '../../context.ts';
import { getLibrary } from '../../training/library/library.ts';
import { openWrittenPrograms } from '../../training/programs/writtenPrograms.ts';
import { serve } from '../../api/route.ts';
import { speakerOf } from '../../localization/speakerFor.ts';
import { openSyncRows } from '../../sync/syncRows.ts';

/** What somebody has written for others to train by. */
export const authoredContent: ServerModule = {
  routes: (api, context) => {
    const written = openWrittenPrograms(context);
    const rows = openSyncRows(context);

    serve(api, 'getCreatorProfilePrograms', (request) => {
      const { userId } = authenticate(request);
      const { creatorProfileId } = request.params as { creatorProfileId: string };
      const author = requirePerson(context, userId, creatorProfileId);
      if (!showsSection(context, userId, author, 'myPrograms')) return answer([]);
      const ofLibrary = getLibrary(speakerOf(request).language).programs.filter(
        ({ creatorProfile }) => creatorProfile?.creatorProfileId === author.creatorProfileId,
      );
      return answer(withAddresses([...written.list(userId, author.userId), ...ofLibrary], request));
    });

    serve(api, 'getCreatorProfileWorkouts', (request) => {
      const { userId } = authenticate(request);
      const { creatorProfileId } = request.params as { creatorProfileId: string };
      const author = requirePerson(context, userId, creatorProfileId);
      if (!showsSection(context, userId, author, 'myWorkouts')) return answer([]);
      const ofLibrary = getLibrary(speakerOf(request).language).workouts.filter(
        (workout) => workout.creatorProfileId === author.creatorProfileId && !workout.workoutProgramId,
      );
      // Others open somebody's own templates by a link alone.
      const own =
        userId === author.userId
          ? rows.readAll(userId, 'workouts').filter(({ workoutType }) => workoutType !== 'Log')
          : [];
      return answer(withAddresses([...own, ...ofLibrary], request));
    });
  },
};

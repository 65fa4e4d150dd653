import { normalizeToTipTapNode } from '@corvanta/shared/src/text/rich-text/normalizeToTipTapNode';
import type { FastifyRequest } from 'fastify';
import { openAccess } from '../../access/access.ts';
import { requireAccount, toCreatorProfile } from '../../account/accounts.ts';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { newId } from '../../sync/answerOnce.ts';
import type { ServerModule } from '../../context.ts';
import { withAddresses } from '../../api/content/content.ts';
import { readList, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { findLibraryProgram } from '../library/library.ts';
import { openMediaAssets } from '../../uploads/mediaAssets.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { readProgramWeeks } from './programPayload.ts';
import { openWrittenPrograms, type WrittenProgram, writtenProgramsSchema } from './writtenPrograms.ts';

/** Writing programs of one's own. */
export const programWriting: ServerModule = {
  schema: writtenProgramsSchema,

  routes: (api, context) => {
    const written = openWrittenPrograms(context);
    const access = openAccess(context);
    const assets = openMediaAssets(context);

    const save = (request: FastifyRequest, authorId: string, program: WrittenProgram) => {
      const weeks = program.programWeeks ?? [];
      const saved: WrittenProgram = {
        ...program,
        totalWeeks: weeks.length,
        totalDays: weeks.flatMap((week) => week.workoutProgramDays ?? []).length,
        updatedAt: new Date(context.now()).toISOString(),
      };
      inTransaction(context, () => written.save(authorId, saved));
      return answer(withAddresses(saved, request));
    };

    serve(api, 'createWorkoutProgram', (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      const workoutProgramId = newId(request);
      const coverId = readOptionalText(body, 'programBackgroundImageMediaAssetId');
      return save(request, userId, {
        workoutProgramId,
        programTitle: readText(body, 'programTitle').trim(),
        programDescription: readOptionalText(body, 'programDescription') ?? null,
        programContentTipTapJson: normalizeToTipTapNode(body.programContentTipTapJson),
        programBackgroundImage: coverId ? assets.readOwn(userId, coverId).asset : null,
        programExperienceLevel: readOptionalText(body, 'programExperienceLevel') ?? null,
        programTags: [],
        publishedAt: null,
        createdBy: userId,
        creatorProfile: toCreatorProfile(requireAccount(context, userId)),
        programWeeks: readProgramWeeks(body, workoutProgramId),
      });
    });

    /** Whose program the caller may change: their own, and administrators everybody's. */
    const findAuthor = (request: FastifyRequest) => {
      const { userId } = authenticate(request);
      const { programId } = request.params as { programId: string };
      const authorId = written.authorOf(programId);
      const isAllowed =
        authorId !== undefined && access.may(userId, 'write', { subject: 'programEdits', userId: authorId });
      return { userId, programId, authorId: isAllowed ? authorId : undefined };
    };

    /** One that the caller may change. */
    const readChangeable = (request: FastifyRequest) => {
      const { userId, programId, authorId } = findAuthor(request);
      const program = written.read(authorId ?? userId, programId);
      if (!program && !findLibraryProgram(programId)) {
        throw new Refusal(404, 'This program is not there.', 'unknown_program');
      }
      if (!program || authorId === undefined) {
        throw new Refusal(403, 'Only its author can change this program.', 'not_your_program');
      }
      if (program.coachUserId) {
        throw new Refusal(403, 'Your coach changes this program.', 'coached_program');
      }
      return { program, authorId };
    };

    serve(api, 'deleteWorkoutProgram', (request) => {
      const { programId, authorId } = findAuthor(request);
      // The answer to the first request may have been lost on the way.
      const isGone = authorId !== undefined && !written.read(authorId, programId);
      if (!isGone) written.remove(readChangeable(request).authorId, programId);
      return answer();
    });

    serve(api, 'updateWorkoutProgram', (request) => {
      const { program, authorId } = readChangeable(request);
      const { workoutProgramId: programId } = program;
      const body = readRecord(request.body);
      // Older apps don't say which version they changed.
      const changedVersion = readOptionalText(body, 'changedVersion');
      if (changedVersion && changedVersion !== program.updatedAt) {
        throw new Refusal(409, 'This program was changed on another device.', 'program_changed');
      }
      const days = (program.programWeeks ?? []).flatMap((week) => week.workoutProgramDays ?? []);
      return save(request, authorId, {
        ...program,
        programTitle: readText(body, 'programTitle').trim(),
        programDescription: readOptionalText(body, 'programDescription') ?? null,
        programExperienceLevel: readOptionalText(body, 'programExperienceLevel') ?? null,
        publishedAt: readOptionalText(body, 'publishedAt') ?? null,
        programTags: readList(body, 'programTags').filter((tag) => typeof tag === 'string'),
        programWeeks: readProgramWeeks(body, programId, new Set(days.flatMap((day) => day.workoutId ?? []))),
      });
    });
  },
};

/*
 * Serves the routes by which coaches list, read, create, change and archive their own
 * questionnaires. A write reads the request's body first and then looks the template up and saves
 * it within one transaction. There, a request whose result is already in place is answered with
 * the stored record before versions are compared, so that a repeated request succeeds. A real
 * change needs the version that the caller last saw and raises it by one.
 */
import type {
  CoachingFormBlock,
  CoachingFormContent,
  CoachingFormTemplate,
} from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { formBlocksForSave } from '@corvanta/shared/src/coaching/forms/coachingForms';
import { formTemplateProblem } from '@corvanta/shared/src/coaching/forms/formProblems';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { plain } from '@corvanta/shared/src/text/plain';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import type { ServerModule } from '../context.ts';
import { readList, readOptionalText, readRecord, readText } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { Refusal } from '../api/refusal.ts';
import { answerPage, readPage } from '../api/paging.ts';
import { serve } from '../api/route.ts';
import { formsSchema, openFormStore, type StoredTemplate } from './formStore.ts';

/** The questionnaires that a coach has written. */
export const formTemplates: ServerModule = {
  schema: formsSchema,

  routes: (api, context) => {
    const store = openFormStore(context);

    const requireTemplate = (request: FastifyRequest): StoredTemplate => {
      const { userId } = authenticate(request);
      const template = store.findTemplate((request.params as { formId?: string }).formId ?? '');
      // A form that doesn't exist and one of another coach get the same answer, so nobody learns
      // which ids are taken by others.
      if (template?.coachId !== userId) throw unknownForm();
      return template;
    };
    const requireVersion = ({ version }: StoredTemplate, { expectedVersion }: Record<string, unknown>) => {
      // The comparison is strict: a missing version or the text "1" is refused like an old number.
      if (expectedVersion !== version) {
        throw new Refusal(409, 'This form changed somewhere else.', 'form_changed');
      }
    };

    serve(api, 'getCoachingFormTemplates', (request) => {
      const { userId } = authenticate(request);
      // Only the text 'true' asks for the archive; anything else lists the current forms.
      const { archived, search = '' } = request.query as { archived?: string; search?: string };
      const wanted = plain(String(search));
      const found = store
        .listTemplates(userId, archived === 'true')
        .filter(({ name }) => plain(name).includes(wanted));
      const page = readPage(request.query);
      // The total is taken from found, before the cut: with offset 20 and size 10, the 21st to
      // 30th hit are shown out of all.
      const shown = found.slice(page.offset, page.offset + page.size).map(toRecord);
      return answerPage(shown, found.length, page);
    });

    serve(api, 'getCoachingFormTemplate', (request) => answer(toRecord(requireTemplate(request))));

    serve(api, 'createCoachingFormTemplate', (request) => {
      const { userId: coachId } = authenticate(request);
      const body = readRecord(request.body);
      const id = readText(body, 'formId');
      const content = readContent(body);
      return inTransaction(context, () => {
        // The caller chooses the id and saveTemplate overwrites what it finds, so without this
        // lookup creating a form could replace the content of an existing one.
        const known = store.findTemplate(id);
        if (!known) {
          const fresh = { ...content, id, coachId, version: 1, archivedAt: null };
          return answer(toRecord(store.saveTemplate(fresh)));
        }
        // The phone asks again when it hasn't heard the answer.
        if (known.coachId === coachId && isSame(known, content)) return answer(toRecord(known));
        // Reached when the id belongs to another coach, or to the same coach with different
        // content.
        throw new Refusal(409, 'Another form is saved under this id.', 'form_changed');
      });
    });

    serve(api, 'updateCoachingFormTemplate', (request) => {
      const body = readRecord(request.body);
      const content = readContent(body);
      return inTransaction(context, () => {
        const known = requireTemplate(request);
        // Has to come before the version check. If a save from version 1 to 2 went through but its
        // answer got lost, the repeat still expects 1 and would be refused.
        if (isSame(known, content)) return answer(toRecord(known));
        requireVersion(known, body);
        // The content is spread over the known record, so id, owner and archive state stay as they
        // were.
        return answer(toRecord(store.saveTemplate({ ...known, ...content, version: known.version + 1 })));
      });
    });

    serve(api, 'archiveCoachingFormTemplate', (request) => {
      const body = readRecord(request.body);
      // Only an explicit false brings a form back; a body without the field archives it.
      const isArchived = body.archived !== false;
      return inTransaction(context, () => {
        const known = requireTemplate(request);
        // Archiving what is archived already keeps its first time and its version.
        if (Boolean(known.archivedAt) === isArchived) return answer(toRecord(known));
        requireVersion(known, body);
        const archivedAt = isArchived ? new Date(context.now()).toISOString() : null;
        return answer(toRecord(store.saveTemplate({ ...known, archivedAt, version: known.version + 1 })));
      });
    });
  },
};

export const unknownForm = () => new Refusal(404, 'This form is not there.', 'unknown_form');

/**
 * The owner's id is only for checks on the server and is taken off before a record is sent.
 */
const toRecord = ({ coachId: _coachId, ...template }: StoredTemplate): CoachingFormTemplate => template;

/**
 * The array fixes the order of the fields. Within blocks the order of properties counts as well,
 * which holds because readBlock builds them in the same order each time.
 */
const contentOf = ({ name, description, blocks, isOnboarding }: CoachingFormContent) =>
  JSON.stringify([name, description, blocks, isOnboarding]);

const isSame = (one: CoachingFormContent, other: CoachingFormContent) => contentOf(one) === contentOf(other);

function readContent(body: Record<string, unknown>): CoachingFormContent {
  const content = {
    name: readText(body, 'name').trim(),
    description: readOptionalText(body, 'description') ?? null,
    blocks: readList(body, 'blocks').map(readBlock),
    isOnboarding: body.isOnboarding === true,
  };
  // The check sees the blocks as they were sent. Only afterwards does formBlocksForSave give them
  // the form that is stored and that isSame compares.
  const problem = formTemplateProblem(content.name, content.blocks, content.description);
  if (problem) throw new Refusal(400, inEnglish(problem), 'bad_input');
  return { ...content, blocks: formBlocksForSave(content.blocks) };
}

/**
 * Builds the block from the fields named here, so other properties of the request aren't stored.
 * Whether kind is a known one isn't looked at here.
 */
function readBlock(value: unknown): CoachingFormBlock {
  const block = readRecord(value);
  return {
    id: readText(block, 'id'),
    kind: readText(block, 'kind'),
    label: readOptionalText(block, 'label') ?? '',
    helpText: readOptionalText(block, 'helpText') ?? null,
    required: block.required === true,
    options: readList(block, 'options').map((one) => {
      const option = readRecord(one);
      return { id: readText(option, 'id'), label: readOptionalText(option, 'label') ?? '' };
    }),
  };
}

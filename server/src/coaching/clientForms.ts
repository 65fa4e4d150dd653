import { coachingFormAssignmentStatusEnum } from '@corvanta/shared/src/api/valueSets/coachingFormAssignmentStatusEnum.generated';
import type {
  CoachingFormAnswer,
  CoachingFormAssignment,
  CoachingFormScheduleItem,
} from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { formAnswersForSave } from '@corvanta/shared/src/coaching/forms/coachingForms';
import { formAnswersProblem } from '@corvanta/shared/src/coaching/forms/formProblems';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import type { FastifyRequest } from 'fastify';
import { requireAccount } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import type { ServerModule } from '../context.ts';
import { readDay, readList, readOptionalText, readRecord, readText } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { notify } from '../notifications/notify.ts';
import { Refusal } from '../api/refusal.ts';
import { answerPage, readPage } from '../api/paging.ts';
import { serve } from '../api/route.ts';
import { openFormStore, type StoredForm } from './formStore.ts';
import { unknownForm } from './formTemplates.ts';
import { notYourClient, readClient } from './readClient.ts';
import { openRelationships, type StoredRelationship } from './relationships.ts';

type Side = 'coach' | 'client';

/** The questionnaires that clients have got, and what they answer. */
export const clientForms: ServerModule = {
  routes: (api, context) => {
    const store = openFormStore(context);
    const relationships = openRelationships(context);

    /** The coaching that the address names a client of. */
    const readCoached = (request: FastifyRequest): StoredRelationship => {
      const { coachId, client } = readClient(request);
      const [own] = relationships.listOfClient(client.userId, 'ACTIVE');
      if (own?.coachId !== coachId) throw notYourClient();
      return own;
    };
    const assignmentIdOf = (request: FastifyRequest) =>
      (request.params as { assignmentId?: string }).assignmentId ?? '';
    const requireClientForm = (request: FastifyRequest) => {
      const relationship = readCoached(request);
      const form = store.findForm(assignmentIdOf(request));
      if (form?.relationshipId !== relationship.id) throw unknownForm();
      return { form, relationship };
    };
    /** Clients keep reading what they have answered, also when the coaching has ended. */
    const requireOwnForm = (request: FastifyRequest) => {
      const { userId } = authenticate(request);
      const form = store.findForm(assignmentIdOf(request));
      const relationship = form && relationships.find(form.relationshipId);
      if (!form || relationship?.clientId !== userId) throw unknownForm();
      return { form, relationship };
    };

    const toRecord = (side: Side, relationship: StoredRelationship, form: StoredForm) => {
      const { formId: _formId, ...record } = form;
      const isOpen =
        side === 'coach' || form.isOnboarding || form.dueDate <= relationships.dayOf(relationship.clientId);
      const canEdit = relationship.status === 'ACTIVE' && form.status !== 'CANCELLED' && isOpen;
      return { ...record, canEdit } satisfies CoachingFormAssignment;
    };
    const listPage = (
      request: FastifyRequest,
      side: Side,
      relationship: StoredRelationship,
      earlier: readonly StoredRelationship[] = [],
    ) => {
      const page = readPage(request.query);
      const { status } = request.query as { status?: string };
      const known = Object.values(coachingFormAssignmentStatusEnum).find((one) => one === status) ?? null;
      // What was planned for later is off once the coaching is over.
      const until = relationship.status === 'ENDED' ? relationships.dayOf(relationship.clientId) : null;
      const answeredIn = earlier.map(({ id }) => id);
      const { forms, total } = store.listForms(relationship.id, {
        status: known,
        until,
        answeredIn,
        ...page,
      });
      return answerPage(
        forms.map((form) =>
          toRecord(side, earlier.find(({ id }) => id === form.relationshipId) ?? relationship, form),
        ),
        total,
        page,
      );
    };
    const requireVersion = (form: StoredForm, { expectedVersion }: Record<string, unknown>) => {
      if (expectedVersion !== form.version) {
        throw new Refusal(409, 'This form changed somewhere else.', 'form_changed');
      }
    };

    const saveAnswers = (
      request: FastifyRequest,
      side: Side,
      { form, relationship }: { form: StoredForm; relationship: StoredRelationship },
    ) => {
      const body = readRecord(request.body);
      const isSubmitting = body.submit === true;
      if (!toRecord(side, relationship, form).canEdit) {
        throw new Refusal(409, 'These answers can no longer be changed.', 'form_closed');
      }
      const given = readList(body, 'answers').map(readAnswer);
      // What has been sent stays complete.
      const isComplete = isSubmitting || form.status === 'SUBMITTED';
      const problem = formAnswersProblem(form.blocks, given, isComplete);
      if (problem) throw new Refusal(400, inEnglish(problem), 'bad_input');
      const answers = formAnswersForSave(form.blocks, given);
      const isSame = JSON.stringify(answers) === JSON.stringify(form.answers);
      // The phone asks again when it hasn't heard the answer.
      if (isSame && (!isSubmitting || form.status === 'SUBMITTED')) {
        return answer(toRecord(side, relationship, form));
      }
      requireVersion(form, body);
      const saved: StoredForm = { ...form, answers, version: form.version + 1 };
      if (isSubmitting) {
        saved.status = 'SUBMITTED';
        saved.submittedAt = new Date(context.now()).toISOString();
        if (side === 'client') tellCoach(relationship, saved);
      }
      return answer(toRecord(side, relationship, store.saveForm(saved)));
    };

    const tellCoach = (relationship: StoredRelationship, { id, name }: StoredForm) => {
      const { creatorProfileId } = requireAccount(context, relationship.clientId);
      notify(context, relationship.coachId, {
        notificationType: 'CoachingFormSubmitted',
        relatedEntityId: id,
        actorCreatorProfileId: creatorProfileId,
        metadata: {
          recipientUserId: relationship.coachId,
          clientId: creatorProfileId,
          relationshipId: relationship.id,
          assignmentId: id,
          formName: name,
        },
      });
    };

    serve(api, 'getCoachingClientForms', (request) => listPage(request, 'coach', readCoached(request)));

    serve(api, 'getCoachingClientForm', (request) => {
      const { form, relationship } = requireClientForm(request);
      return answer(toRecord('coach', relationship, form));
    });

    serve(api, 'getCoachingClientFormSchedule', (request) => {
      const relationship = readCoached(request);
      const query = readRecord(request.query);
      const due = store.listDue(relationship.id, readDay(query, 'from'), readDay(query, 'to'));
      const items = due.map<CoachingFormScheduleItem>(({ id, name, dueDate, status, version }) => ({
        assignmentId: id,
        name,
        dueDate,
        status: status === 'SUBMITTED' ? status : 'PENDING',
        version,
      }));
      return answer(items);
    });

    serve(api, 'assignCoachingClientForm', (request) => {
      const relationship = readCoached(request);
      const body = readRecord(request.body);
      const assignmentId = readText(body, 'assignmentId').toLowerCase();
      const formId = readText(body, 'formId');
      const dueDate = readDay(body, 'dueDate');
      return inTransaction(context, () => {
        const known = store.findForm(assignmentId);
        if (known) {
          const isRepeat =
            known.relationshipId === relationship.id && known.formId === formId && known.dueDate === dueDate;
          if (!isRepeat) throw new Refusal(409, 'Another form was given under this id.', 'form_changed');
          return answer(toRecord('coach', relationship, known));
        }
        const template = store.findTemplate(formId);
        if (template?.coachId !== relationship.coachId) throw unknownForm();
        if (template.archivedAt) throw new Refusal(409, 'This form is archived.', 'form_archived');
        const given = store.give(relationship, template, { assignmentId, dueDate });
        return answer(toRecord('coach', relationship, given));
      });
    });

    serve(api, 'updateCoachingClientFormAnswers', (request) =>
      inTransaction(context, () => saveAnswers(request, 'coach', requireClientForm(request))),
    );

    serve(api, 'cancelCoachingClientForm', (request) =>
      inTransaction(context, () => {
        const { form, relationship } = requireClientForm(request);
        if (form.status === 'CANCELLED') return answer(toRecord('coach', relationship, form));
        requireVersion(form, readRecord(request.body));
        const cancelled = store.saveForm({ ...form, status: 'CANCELLED', version: form.version + 1 });
        return answer(toRecord('coach', relationship, cancelled));
      }),
    );

    serve(api, 'rescheduleCoachingClientForm', (request) =>
      inTransaction(context, () => {
        const { form, relationship } = requireClientForm(request);
        const body = readRecord(request.body);
        const dueDate = readDay(body, 'dueDate');
        if (form.dueDate === dueDate) return answer(toRecord('coach', relationship, form));
        requireVersion(form, body);
        if (form.status !== 'PENDING') {
          throw new Refusal(409, 'Only forms that wait for an answer can be moved.', 'form_closed');
        }
        const moved = store.saveForm({ ...form, dueDate, version: form.version + 1 });
        return answer(toRecord('coach', relationship, moved));
      }),
    );

    serve(api, 'getMyCoachingForms', (request) => {
      const { userId } = authenticate(request);
      const [own, ...earlier] = (['ACTIVE', 'ENDED'] as const)
        .flatMap((one) => relationships.listOfClient(userId, one))
        // An invitation that was withdrawn has asked nothing.
        .filter(({ startedAt }) => startedAt !== null);
      return own ? listPage(request, 'client', own, earlier) : answerPage([], 0, readPage(request.query));
    });

    serve(api, 'getMyCoachingForm', (request) => {
      const { form, relationship } = requireOwnForm(request);
      return answer(toRecord('client', relationship, form));
    });

    serve(api, 'updateMyCoachingFormAnswers', (request) =>
      inTransaction(context, () => saveAnswers(request, 'client', requireOwnForm(request))),
    );
  },
};

function readAnswer(value: unknown): CoachingFormAnswer {
  const given = readRecord(value);
  return {
    blockId: readText(given, 'blockId'),
    text: readOptionalText(given, 'text') ?? null,
    rating: typeof given.rating === 'number' ? given.rating : null,
    selectedOptionIds: readList(given, 'selectedOptionIds').map(String),
  };
}

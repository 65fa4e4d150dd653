/*
 * Stores two kinds of record: the templates that coaches write, and the assignments that clients
 * fill in. What the queries filter or sort by has its own column, and the rest lies as JSON in
 * content. An assignment gets its own copy of the template's name and blocks, so a later edit of
 * the template doesn't reach it. Saving inserts or overwrites by id without comparing versions, so
 * callers have to check the version first, in the same transaction.
 */
import { randomUUID } from 'node:crypto';
import type {
  CoachingFormAssignment,
  CoachingFormContent,
  CoachingFormTemplate,
} from '@corvanta/shared/src/coaching/forms/CoachingForm';
import type { ServerContext } from '../context.ts';
import type { StoredRelationship } from './relationships.ts';
import { oncePerServer } from '../database/oncePerServer.ts';
import { textOrNull } from '../utils/textOrNull.ts';

/**
 * Assignments go with their relationship. Their form_id is no foreign key, so an assignment
 * doesn't need its template's row to exist.
 */
export const formsSchema = `
  CREATE TABLE IF NOT EXISTS coaching_form_templates (
    form_id TEXT PRIMARY KEY,
    coach_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    version INTEGER NOT NULL,
    archived_at TEXT,
    name TEXT NOT NULL,
    is_onboarding INTEGER NOT NULL,
    content TEXT NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS coaching_form_templates_by_coach ON coaching_form_templates (coach_id);
  CREATE TABLE IF NOT EXISTS coaching_form_assignments (
    assignment_id TEXT PRIMARY KEY,
    relationship_id TEXT NOT NULL REFERENCES coaching_relationships ON DELETE CASCADE,
    form_id TEXT NOT NULL,
    status TEXT NOT NULL,
    due_date TEXT NOT NULL,
    version INTEGER NOT NULL,
    -- Name, questions and answers.
    content TEXT NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS coaching_form_assignments_by_due
    ON coaching_form_assignments (relationship_id, due_date);`;

export type StoredTemplate = CoachingFormTemplate & { coachId: string };

/** Whether it can be edited depends on who asks. */
export type StoredForm = Omit<CoachingFormAssignment, 'canEdit'> & { formId: string };

interface FormFilter {
  /**
   * Null takes forms of whatever status.
   */
  status: string | null;
  /** Leaves out what waits for a later day. */
  until?: string | null;
  /** Other coachings, of which the answered forms are listed, too. */
  answeredIn?: readonly string[];
  size: number;
  offset: number;
}

/** Coaches' questionnaires, and the copies that their clients have got. */
export const openFormStore = oncePerServer(({ database }: ServerContext) => {
  const findTemplate = database.prepare('SELECT * FROM coaching_form_templates WHERE form_id = ?');
  // The update leaves coach_id out, so saving under a known id never changes the owner.
  const writeTemplate = database.prepare(
    `INSERT INTO coaching_form_templates VALUES (?, ?, ?, ?, ?, ?, ?) ON CONFLICT (form_id) DO UPDATE SET
     version = excluded.version, archived_at = excluded.archived_at, name = excluded.name,
     is_onboarding = excluded.is_onboarding, content = excluded.content`,
  );
  // The comparison in brackets yields 0 or 1 and is matched with Number(isArchived). An update
  // keeps the rowid, so editing a template doesn't move it in the list.
  const templates = database.prepare(
    'SELECT * FROM coaching_form_templates WHERE coach_id = ? AND (archived_at IS NOT NULL) = ? ORDER BY rowid DESC',
  );
  const findForm = database.prepare('SELECT * FROM coaching_form_assignments WHERE assignment_id = ?');
  // An assignment stays with its first relationship and form: both are missing from the update.
  const writeForm = database.prepare(
    `INSERT INTO coaching_form_assignments VALUES (?, ?, ?, ?, ?, ?, ?) ON CONFLICT (assignment_id) DO UPDATE SET
     status = excluded.status, due_date = excluded.due_date, version = excluded.version, content = excluded.content`,
  );
  // Shared by the page and its count, so that the total covers the same rows. A null status or
  // until makes coalesce compare the column with itself, which switches that condition off. The
  // day holds back pending forms only: with until 2026-05-20, a pending form due on 2026-05-22 is
  // left out, while a submitted one with that date stays.
  const listed = `FROM coaching_form_assignments
    WHERE (relationship_id = ? OR status = 'SUBMITTED' AND relationship_id IN (SELECT value FROM json_each(?)))
      AND status = coalesce(?, status) AND (status <> 'PENDING' OR due_date <= coalesce(?, due_date))`;
  // The CASE gives a date to pending forms only, so these run from the earliest day on and the
  // others from the latest back: pending 05-18, pending 05-20, then submitted 05-19, submitted
  // 05-10.
  const forms = database.prepare(
    `SELECT * ${listed}
     ORDER BY status = 'PENDING' DESC, CASE status WHEN 'PENDING' THEN due_date END, due_date DESC, rowid DESC
     LIMIT ? OFFSET ?`,
  );
  const count = database.prepare(`SELECT count(*) AS total ${listed}`);
  // Both ends of the range count. Days are compared as text, which needs them written as
  // YYYY-MM-DD.
  const between = database.prepare(
    `SELECT * FROM coaching_form_assignments
     WHERE relationship_id = ? AND status <> 'CANCELLED' AND due_date BETWEEN ? AND ? ORDER BY due_date, rowid`,
  );

  const saveForm = (form: StoredForm): StoredForm => {
    // Whatever has no column of its own falls into content. A new field of StoredForm is therefore
    // stored without a change to the table, but toForm has to name it in its type.
    const { id, relationshipId, formId, status, dueDate, version, ...content } = form;
    writeForm.run(id, relationshipId, formId, status, dueDate, version, JSON.stringify(content));
    return form;
  };

  // The copy counts as an onboarding form only if the template is one and it is given at the
  // beginning; the same template given later by hand is an ordinary form.
  const give = (
    relationship: StoredRelationship,
    { id: formId, name, isOnboarding, blocks }: CoachingFormTemplate,
    how: { assignmentId: string; dueDate: string; isForNewClient?: boolean },
  ) =>
    saveForm({
      id: how.assignmentId,
      relationshipId: relationship.id,
      formId,
      status: 'PENDING',
      dueDate: how.dueDate,
      version: 1,
      name,
      isOnboarding: isOnboarding && how.isForNewClient === true,
      blocks,
      answers: [],
    });

  const listTemplates = (coachId: string, isArchived: boolean): StoredTemplate[] =>
    templates.all(coachId, Number(isArchived)).map(toTemplate);

  return {
    findTemplate(id: string): StoredTemplate | null {
      const row = findTemplate.get(id);
      return row ? toTemplate(row) : null;
    },
    saveTemplate(template: StoredTemplate): StoredTemplate {
      const { id, coachId, version, archivedAt, name, isOnboarding, description, blocks } = template;
      const content = JSON.stringify({ description, blocks });
      writeTemplate.run(id, coachId, version, archivedAt, name, Number(isOnboarding), content);
      return template;
    },
    listTemplates,

    findForm(id: string): StoredForm | null {
      const row = findForm.get(id);
      return row ? toForm(row) : null;
    },
    saveForm,
    give,
    /** What the coach asks everybody who begins. */
    giveToNewClient(relationship: StoredRelationship, today: string) {
      // Templates come newest first. Turned round, the oldest is given first and gets the lowest
      // rowid, which decides the order among forms due on the same day.
      for (const template of listTemplates(relationship.coachId, false).toReversed()) {
        if (!template.isOnboarding) continue;
        give(relationship, template, { assignmentId: randomUUID(), dueDate: today, isForNewClient: true });
      }
    },
    /** Those that wait for an answer come first, the longest waiting before the rest. */
    listForms(relationshipId: string, { status, until = null, answeredIn = [], size, offset }: FormFilter) {
      // The order has to match the four placeholders in listed; size and offset follow for the
      // page alone.
      const filter = [relationshipId, JSON.stringify(answeredIn), status, until];
      return {
        forms: forms.all(...filter, size, offset).map(toForm),
        total: Number(count.get(...filter)?.total ?? 0),
      };
    },
    listDue: (relationshipId: string, from: string, to: string) =>
      between.all(relationshipId, from, to).map(toForm),
  };
});

/**
 * The columns are spread over the parsed content, so they win if both hold a field of the same
 * name.
 */
const toTemplate = (row: Record<string, unknown>): StoredTemplate => ({
  ...(JSON.parse(String(row.content)) as Pick<CoachingFormContent, 'description' | 'blocks'>),
  id: String(row.form_id),
  coachId: String(row.coach_id),
  version: Number(row.version),
  archivedAt: textOrNull(row.archived_at),
  name: String(row.name),
  isOnboarding: row.is_onboarding === 1,
});

/**
 * Here name and isOnboarding come out of the JSON, unlike those of a template, which have columns.
 */
const toForm = (row: Record<string, unknown>): StoredForm => ({
  ...(JSON.parse(String(row.content)) as Pick<
    StoredForm,
    'name' | 'isOnboarding' | 'blocks' | 'answers' | 'submittedAt'
  >),
  id: String(row.assignment_id),
  relationshipId: String(row.relationship_id),
  formId: String(row.form_id),
  status: row.status as StoredForm['status'],
  dueDate: String(row.due_date),
  version: Number(row.version),
});

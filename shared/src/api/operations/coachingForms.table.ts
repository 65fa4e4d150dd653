import type { OperationTable } from './operation.ts';

/** Questionnaires that a coach sends. All carry the coaching account in a header. */
export const coachingFormsOperations = {
  getCoachingClientForms: {
    call: 'GET /coaching/clients/{clientId}/forms',
    takes: ['params', 'headers'],
    answer: { type: 'CoachingFormAssignment[]', from: 'coaching/forms/CoachingForm' },
  },
  assignCoachingClientForm: {
    call: 'POST /coaching/clients/{clientId}/forms',
    takes: ['data', 'headers'],
    answer: { type: 'CoachingFormAssignment', from: 'coaching/forms/CoachingForm' },
  },
  getCoachingClientFormSchedule: {
    call: 'GET /coaching/clients/{clientId}/forms/schedule',
    takes: ['params', 'headers'],
    answer: { type: 'CoachingFormScheduleItem[]', from: 'coaching/forms/CoachingForm' },
  },
  getCoachingClientForm: {
    call: 'GET /coaching/clients/{clientId}/forms/{assignmentId}',
    takes: 'headers',
    answer: { type: 'CoachingFormAssignment', from: 'coaching/forms/CoachingForm' },
  },
  updateCoachingClientFormAnswers: {
    call: 'PUT /coaching/clients/{clientId}/forms/{assignmentId}',
    takes: ['data', 'headers'],
    answer: { type: 'CoachingFormAssignment', from: 'coaching/forms/CoachingForm' },
  },
  cancelCoachingClientForm: {
    call: 'PUT /coaching/clients/{clientId}/forms/{assignmentId}/cancel',
    takes: ['data', 'headers'],
    answer: { type: 'CoachingFormAssignment', from: 'coaching/forms/CoachingForm' },
  },
  rescheduleCoachingClientForm: {
    call: 'PUT /coaching/clients/{clientId}/forms/{assignmentId}/schedule',
    takes: ['data', 'headers'],
    answer: { type: 'CoachingFormAssignment', from: 'coaching/forms/CoachingForm' },
  },

  getCoachingFormTemplates: {
    call: 'GET /coaching/forms',
    takes: ['params', 'headers'],
    answer: { type: 'CoachingFormTemplate[]', from: 'coaching/forms/CoachingForm' },
  },
  createCoachingFormTemplate: {
    call: 'POST /coaching/forms',
    takes: ['data', 'headers'],
    answer: { type: 'CoachingFormTemplate', from: 'coaching/forms/CoachingForm' },
  },
  getCoachingFormTemplate: {
    call: 'GET /coaching/forms/{formId}',
    takes: 'headers',
    answer: { type: 'CoachingFormTemplate', from: 'coaching/forms/CoachingForm' },
  },
  updateCoachingFormTemplate: {
    call: 'PUT /coaching/forms/{formId}',
    takes: ['data', 'headers'],
    answer: { type: 'CoachingFormTemplate', from: 'coaching/forms/CoachingForm' },
  },
  archiveCoachingFormTemplate: {
    call: 'PUT /coaching/forms/{formId}/archive',
    takes: ['data', 'headers'],
    answer: { type: 'CoachingFormTemplate', from: 'coaching/forms/CoachingForm' },
  },

  getMyCoachingForms: {
    call: 'GET /coaching/mine/forms',
    takes: ['params', 'headers'],
    answer: { type: 'CoachingFormAssignment[]', from: 'coaching/forms/CoachingForm' },
  },
  getMyCoachingForm: {
    call: 'GET /coaching/mine/forms/{assignmentId}',
    takes: 'headers',
    answer: { type: 'CoachingFormAssignment', from: 'coaching/forms/CoachingForm' },
  },
  updateMyCoachingFormAnswers: {
    call: 'PUT /coaching/mine/forms/{assignmentId}',
    takes: ['data', 'headers'],
    answer: { type: 'CoachingFormAssignment', from: 'coaching/forms/CoachingForm' },
  },
} satisfies OperationTable;

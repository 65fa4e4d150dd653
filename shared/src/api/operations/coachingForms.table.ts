import type { OperationTable } from './operation.ts';

/** Questionnaires that a coach sends. All carry the coaching account in a header. */
export const coachingFormsOperations = {
  getCoachingClientForms: { call: 'GET /coaching/clients/{clientId}/forms', takes: ['params', 'headers'] },
  assignCoachingClientForm: { call: 'POST /coaching/clients/{clientId}/forms', takes: ['data', 'headers'] },
  getCoachingClientFormSchedule: {
    call: 'GET /coaching/clients/{clientId}/forms/schedule',
    takes: ['params', 'headers'],
  },
  getCoachingClientForm: { call: 'GET /coaching/clients/{clientId}/forms/{assignmentId}', takes: 'headers' },
  updateCoachingClientFormAnswers: {
    call: 'PUT /coaching/clients/{clientId}/forms/{assignmentId}',
    takes: ['data', 'headers'],
  },
  cancelCoachingClientForm: {
    call: 'PUT /coaching/clients/{clientId}/forms/{assignmentId}/cancel',
    takes: ['data', 'headers'],
  },
  rescheduleCoachingClientForm: {
    call: 'PUT /coaching/clients/{clientId}/forms/{assignmentId}/schedule',
    takes: ['data', 'headers'],
  },

  getCoachingFormTemplates: { call: 'GET /coaching/forms', takes: ['params', 'headers'] },
  createCoachingFormTemplate: { call: 'POST /coaching/forms', takes: ['data', 'headers'] },
  getCoachingFormTemplate: { call: 'GET /coaching/forms/{formId}', takes: 'headers' },
  updateCoachingFormTemplate: { call: 'PUT /coaching/forms/{formId}', takes: ['data', 'headers'] },
  archiveCoachingFormTemplate: { call: 'PUT /coaching/forms/{formId}/archive', takes: ['data', 'headers'] },

  getMyCoachingForms: { call: 'GET /coaching/mine/forms', takes: ['params', 'headers'] },
  getMyCoachingForm: { call: 'GET /coaching/mine/forms/{assignmentId}', takes: 'headers' },
  updateMyCoachingFormAnswers: {
    call: 'PUT /coaching/mine/forms/{assignmentId}',
    takes: ['data', 'headers'],
  },
} satisfies OperationTable;

import type { OperationTable } from './operation.ts';

/** The muscle map drawn on the person's own pictures. */
export const bodyMapOperations = {
  generateMuscleDiagramBodyImages: {
    call: 'POST /admin/muscle-diagram/body-images/generate',
    takes: 'data',
    answer: { type: 'GeneratedBodyImage[]', from: 'body/muscles/BodyPicture' },
  },
  getMuscleDiagramBodyImageGenerationStatus: {
    call: 'GET /admin/muscle-diagram/body-images/generate/status',
    answer: { type: 'BodyImageGenerationStatus', from: 'body/muscles/BodyPicture' },
  },
  removeMuscleDiagramBodyImageBackground: {
    call: 'POST /admin/muscle-diagram/body-images/remove-background',
    takes: 'data',
    answer: { type: 'CutOutBody', from: 'body/muscles/BodyPicture' },
  },
  getMyMuscleDiagramPersonalization: {
    call: 'GET /admin/muscle-diagram/personalization',
    answer: { type: 'SavedBodyMap', from: 'body/muscles/BodyPicture' },
  },
  clearMuscleDiagramPersonalization: { call: 'DELETE /admin/muscle-diagram/personalization' },
  saveMuscleDiagramPersonalizationView: {
    call: 'PUT /admin/muscle-diagram/personalization/{view}',
    takes: 'data',
  },

  getMuscleDiagramPersonalization: {
    call: 'GET /muscle-diagram/personalization/{subjectCreatorProfileId}',
    answer: { type: 'SavedBodyViews', from: 'body/muscles/BodyPicture' },
  },
} satisfies OperationTable;

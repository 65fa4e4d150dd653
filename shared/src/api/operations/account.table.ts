import type { OperationTable } from './operation.ts';

/** The server's state, signing in and out, and the signed-in user's own record. */
export const accountOperations = {
  getHealth: { call: 'GET /health' },

  registerUser: { call: 'POST /auth/signup', takes: ['data'], hook: 'mutation' },
  resendConfirmationEmail: {
    call: 'POST /auth/resend-confirmation-email',
    takes: ['data'],
    hook: 'mutation',
  },
  sendPhoneCode: { call: 'POST /auth/phone-code', takes: ['data'] },
  verifyOTP: { call: 'POST /auth/verify-otp', takes: ['data'] },
  verifyPhoneOTP: { call: 'POST /auth/verify-phone-otp', takes: ['data'] },
  validateOTP: { call: 'POST /auth/validate-otp', takes: ['data'] },
  validatePhoneOTP: { call: 'POST /auth/validate-phone-otp', takes: ['data'] },
  changePassword: { call: 'POST /auth/change-password', takes: ['data'], hook: 'mutation' },
  resetPassword: { call: 'POST /auth/reset-password', takes: ['data'], hook: 'mutation' },

  loginUser: { call: 'POST /auth/login', takes: ['data'] },
  refreshToken: { call: 'POST /auth/refresh-token', takes: ['data'] },
  issueAppToken: { call: 'POST /auth/app-token', takes: ['data'] },
  createAppSession: { call: 'POST /auth/app-session', takes: ['data'] },
  signout: { call: 'POST /auth/signout', takes: ['data'] },
  registerWebHandoff: { call: 'POST /auth/web-handoff', takes: ['data'], hook: 'mutation' },
  createWebSignIn: { call: 'POST /auth/web-sign-in', takes: ['data'] },
  getAuthFeatures: { call: 'GET /auth/features' },
  getSettings: { call: 'GET /auth/{provider}/settings', hook: 'query' },
  getAccountAvailability: { call: 'GET /auth/availability', takes: ['params'] },
  validateSocialMediaUsername: { call: 'GET /social-media/{platform}/{handle}/availability' },
  trackLoginScreenView: { call: 'POST /feedback/login-screen-view', hook: 'mutation' },

  fetchCurrentUser: { call: 'GET /user' },
  updateCurrentUserInfo: { call: 'PATCH /user', takes: ['data'], hook: 'mutation' },
  removeCurrentUserPhone: { call: 'DELETE /user/phone', hook: 'mutation' },
} satisfies OperationTable;

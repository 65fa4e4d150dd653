import type { OperationTable } from './operation.ts';

/** The server's state, signing in and out, and the signed-in user's own record. */
export const accountOperations = {
  getHealth: { call: 'GET /health' },

  registerUser: {
    call: 'POST /auth/signup',
    takes: 'data',
    answer: { type: 'SignInAnswer', from: 'account/AuthData' },
  },
  resendConfirmationEmail: { call: 'POST /auth/resend-confirmation-email', takes: 'data' },
  sendPhoneCode: { call: 'POST /auth/phone-code', takes: 'data' },
  verifyOTP: {
    call: 'POST /auth/verify-otp',
    takes: 'data',
    answer: { type: 'SignInAnswer', from: 'account/AuthData' },
  },
  verifyPhoneOTP: {
    call: 'POST /auth/verify-phone-otp',
    takes: 'data',
    answer: { type: 'SignInAnswer', from: 'account/AuthData' },
  },
  validateOTP: {
    call: 'POST /auth/validate-otp',
    takes: 'data',
    answer: { type: 'CodeCheck', from: 'account/AuthData' },
  },
  validatePhoneOTP: {
    call: 'POST /auth/validate-phone-otp',
    takes: 'data',
    answer: { type: 'CodeCheck', from: 'account/AuthData' },
  },
  changePassword: { call: 'POST /auth/change-password', takes: 'data' },
  resetPassword: { call: 'POST /auth/reset-password', takes: 'data' },

  loginUser: {
    call: 'POST /auth/login',
    takes: 'data',
    answer: { type: 'SignInAnswer', from: 'account/AuthData' },
  },
  refreshToken: {
    call: 'POST /auth/refresh-token',
    takes: 'data',
    answer: { type: 'RefreshedTokens', from: 'account/AuthData' },
  },
  issueAppToken: {
    call: 'POST /auth/app-token',
    takes: 'data',
    answer: { type: 'AppToken', from: 'account/AuthData' },
  },
  createAppSession: {
    call: 'POST /auth/app-session',
    takes: 'data',
    answer: { type: 'AppSession', from: 'account/AuthData' },
  },
  signout: { call: 'POST /auth/signout', takes: 'data' },
  registerWebHandoff: { call: 'POST /auth/web-handoff', takes: 'data' },
  createWebSignIn: { call: 'POST /auth/web-sign-in', takes: 'data' },
  getAuthFeatures: {
    call: 'GET /auth/features',
    answer: { type: 'AuthFeatures', from: 'account/AuthData' },
  },
  getSettings: { call: 'GET /auth/{provider}/settings' },
  getAccountAvailability: {
    call: 'GET /auth/availability',
    takes: 'params',
    answer: { type: 'Availability', from: 'account/AuthData' },
  },
  validateSocialMediaUsername: {
    call: 'GET /social-media/{platform}/{handle}/availability',
    answer: { type: 'Availability', from: 'account/AuthData' },
  },
  trackLoginScreenView: { call: 'POST /feedback/login-screen-view' },

  fetchCurrentUser: {
    call: 'GET /user',
    answer: { type: 'UserInfo', from: 'account/UserInfo' },
  },
  updateCurrentUserInfo: {
    call: 'PATCH /user',
    takes: 'data',
    answer: { type: 'UserInfo', from: 'account/UserInfo' },
  },
  changeCurrentUserContact: { call: 'POST /user/contact', takes: 'data' },
  removeCurrentUserPhone: { call: 'DELETE /user/phone' },
  deleteCurrentUser: { call: 'POST /user/deletion', takes: 'data' },
} satisfies OperationTable;

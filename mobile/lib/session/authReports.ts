import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { getFailureMessage } from '#/lib/client/apiErrors';
import { reporter } from '#/lib/reporting/reporter';
import type { ReportScope } from '#/platform/crash-reporter/crashReport';
import { classifyAuthError } from './authErrors';

export type AuthReportDetails = {
  provider?: string;
  email?: string;
  /** What the person signed in with. Pass phone numbers masked; e-mail addresses are masked here. */
  identifier?: string;
  identifierKind?: string;
  note?: string;
  responseMessage?: string | null;
};

/** Reports a failed sign-in. For expected mistakes, such as a wrong password, it only leaves a breadcrumb. */
export function reportAuthFailure(stage: string, failure: unknown, details: AuthReportDetails = {}) {
  const { kind, status } = classifyAuthError(failure);
  const { provider } = details;
  const message = getFailureMessage(failure) || 'Unknown auth error';
  const isExpected = kind === 'invalid-credentials' || kind === 'cancelled';
  reporter.addBreadcrumb({
    category: 'auth',
    level: isExpected ? 'info' : 'warning',
    message: `${stage} failed (${kind})`,
    data: { stage, kind, status, provider, message },
  });
  if (isExpected) return;

  const scope: ReportScope = {
    tags: {
      'auth.stage': stage,
      'auth.kind': kind,
      ...(status !== undefined && { 'auth.status': String(status) }),
      ...(provider && { 'auth.provider': provider }),
    },
    contexts: {
      auth: {
        stage,
        kind,
        status: status ?? null,
        ...describe(details),
        note: details.note ?? null,
        message,
      },
    },
    fingerprint: ['auth', stage, kind, String(status ?? 'none')],
    level: kind === 'server' || kind === 'unknown' ? 'error' : 'warning',
  };
  if (failure instanceof Error) reporter.captureException(failure, scope);
  else reporter.captureMessage(`Auth ${stage} failed: ${message}`, scope);
}

/** Reports an answer that is neither a success nor a failure we know. */
export function reportAuthAnomaly(stage: string, description: string, details: AuthReportDetails = {}) {
  const { provider, responseMessage = null } = details;
  reporter.captureMessage(`Auth ${stage} anomaly: ${description}`, {
    tags: { 'auth.stage': stage, 'auth.kind': 'anomaly', ...(provider && { 'auth.provider': provider }) },
    contexts: { auth: { stage, kind: 'anomaly', ...describe(details), responseMessage, description } },
    fingerprint: ['auth', stage, 'anomaly'],
    level: 'warning',
  });
}

export const addAuthBreadcrumb = (message: string, data?: Record<string, unknown>) =>
  reporter.addBreadcrumb({ category: 'auth', level: 'info', message, ...(data && { data }) });

/** Sets the person to whom later reports belong, or null. */
export function setAuthReporterUser(user: Pick<UserInfo, 'userId' | 'userName' | 'email'> | null) {
  reporter.setUser(
    user && {
      id: user.userId,
      ...(user.userName && { username: user.userName }),
      ...(user.email && { email: user.email }),
    },
  );
}

/** Masks a phone number, except for the country code and the last four digits. */
export function maskPhone(phone: string) {
  const digits = phone.replace(/\D/g, '');
  if (digits.length <= 4) return '•'.repeat(digits.length);
  const prefix = phone.trim().startsWith('+') ? digits.slice(0, 2) : '';
  const hidden = Math.max(digits.length - prefix.length - 4, 1);
  return `${prefix && '+'}${prefix}${'•'.repeat(hidden)}${digits.slice(-4)}`;
}

/** Masks an e-mail address, except for its first letter and the provider. */
export function maskEmail(address: string) {
  const [name = '', ...provider] = address.split('@');
  if (provider.length === 0) return address;
  const start = name.length > 1 ? name.slice(0, 1) : '';
  return `${start}${'•'.repeat(Math.max(name.length - start.length, 1))}@${provider.join('@')}`;
}

const describe = ({ provider, email, identifier, identifierKind }: AuthReportDetails) => ({
  provider: provider ?? null,
  attemptedEmail: email === undefined ? null : maskEmail(email),
  attemptedIdentifier: identifier === undefined ? null : maskEmail(identifier),
  identifierKind: identifierKind ?? null,
});

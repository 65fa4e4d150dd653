import { randomUUID } from 'node:crypto';
import type { PaymentAccount } from '@corvanta/shared/src/payments/PaymentRecords';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const paymentAccountsSchema = `
  CREATE TABLE IF NOT EXISTS payment_accounts (
    seller TEXT PRIMARY KEY,
    account TEXT NOT NULL
  ) STRICT;`;

/** Who is paid: a coach by their account, a gym by its id. */
export type Seller = `${'coach' | 'gym'}:${string}`;

/** So long the card processor checks what it can't decide at once. */
export const CHECK_MS = 30_000;

interface StoredAccount {
  id: string;
  /** How the seller has left the card processor's forms. */
  forms: 'begun' | 'checked' | 'done' | 'disconnected';
  sentAt: number;
  /** The highest fee that the seller has agreed to. */
  acceptedFee: number;
}

/** Into what coaches and gyms are paid. */
export const openPaymentAccounts = oncePerServer(({ database, now, serviceFee }: ServerContext) => {
  const findOne = database.prepare('SELECT account FROM payment_accounts WHERE seller = ?');
  const put = database.prepare('REPLACE INTO payment_accounts VALUES (?, ?)');
  const remove = database.prepare('DELETE FROM payment_accounts WHERE seller = ?');

  const find = (seller: Seller): StoredAccount | undefined => {
    const row = findOne.get(seller);
    return row && (JSON.parse(String(row.account)) as StoredAccount);
  };
  const change = (seller: Seller, changes: Partial<StoredAccount>) => {
    const known = find(seller) ?? { id: `acct_${randomUUID()}`, forms: 'begun', sentAt: 0, acceptedFee: 0 };
    put.run(seller, JSON.stringify({ ...known, ...changes }));
  };

  return {
    read(seller: Seller): PaymentAccount {
      const account = find(seller);
      const isChecked = account?.forms === 'checked' && account.sentAt + CHECK_MS <= now();
      const isEnabled = account?.forms === 'done' || isChecked;
      const feeAcceptanceRequired = !account || account.acceptedFee < serviceFee;
      return {
        configured: true,
        status: !account
          ? 'NOT_CONNECTED'
          : account.forms === 'disconnected'
            ? 'DISCONNECTED'
            : isEnabled
              ? 'ENABLED'
              : 'PENDING',
        stripeAccountId: account?.id ?? null,
        detailsSubmitted: isEnabled || account?.forms === 'checked',
        requirements: account?.forms === 'begun' ? ['identity'] : [],
        disabledReason: null,
        feeAcceptanceRequired,
        platformFeeBasisPoints: serviceFee,
        ready: isEnabled && !feeAcceptanceRequired,
      };
    },

    /** Whether it takes payments that were agreed to. A higher fee holds for new ones alone. */
    isOpen: (seller: Seller): boolean => {
      const forms = find(seller)?.forms;
      return forms !== 'disconnected' && forms !== 'begun';
    },

    /** Somebody sets out to connect an account, and agrees to the fee. */
    begin: (seller: Seller) => {
      const forms = find(seller)?.forms;
      change(seller, {
        acceptedFee: serviceFee,
        ...(forms === 'disconnected' && { forms: 'begun' }),
      });
    },
    sendForms: (seller: Seller, forms: StoredAccount['forms']) => change(seller, { forms, sentAt: now() }),
    remove: (seller: Seller) => void remove.run(seller),
  };
});

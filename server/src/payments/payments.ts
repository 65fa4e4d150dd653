import type { FastifyRequest } from 'fastify';
import { FORMER_PERSON } from '../account/deleteAccount.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { Refusal } from '../api/refusal.ts';
import { drawPage } from './drawPage.ts';
import { openPaymentAccounts, paymentAccountsSchema, type Seller } from './openPaymentAccounts.ts';
import { openPaymentPages, PAYMENT_PAGES, type PaymentPage, paymentPagesSchema } from './openPaymentPages.ts';
import { openPayments, paymentsSchema } from './openPayments.ts';

/** Plays the card processor: its accounts and orders, and the pages on which people pay. */
export const payments: ServerModule = {
  schema: [paymentsSchema, paymentAccountsSchema, paymentPagesSchema].join('\n'),

  beforeSync: (context) => {
    const { listOfPayer } = openPayments(context);
    return listOfPayer;
  },

  farewell: (context) => {
    const { list, listOfPayer, end } = openPayments(context);
    const accounts = openPaymentAccounts(context);
    const pages = openPaymentPages(context);
    const rename = context.database.prepare('UPDATE payment_orders SET seller = ? WHERE seller = ?');
    return ({ userId }) => {
      const seller: Seller = `coach:${userId}`;
      [...listOfPayer(userId), ...list(seller)].forEach(end);
      // Those who have paid keep their receipts.
      rename.run(`coach:${FORMER_PERSON}`, seller);
      accounts.remove(seller);
      pages.close(userId);
    };
  },

  routes: (api, context) => {
    const pages = openPaymentPages(context);
    const act = openActions(context);
    const requirePage = (request: FastifyRequest) => {
      const page = pages.find((request.params as { token: string }).token);
      if (!page) throw new Refusal(404, 'This page is no longer open. Begin again in Corvanta.', 'page_over');
      return page;
    };
    const path = `${PAYMENT_PAGES}/:token`;

    api.get(path, (request, reply) =>
      reply.type('text/html; charset=utf-8').send(drawPage(context, requirePage(request))),
    );
    api.post(path, (request, reply) => {
      const [, action = '', id = ''] = /^press=(\w+) ?(\S*)/.exec(String(request.body)) ?? [];
      act(requirePage(request), action, id);
      // A page that is loaded anew pays nothing twice.
      return reply.redirect(request.url, 303);
    });
  },
};

/** What the buttons of the pages do. */
function openActions(context: ServerContext) {
  const payments = openPayments(context);
  const accounts = openPaymentAccounts(context);
  /** Payments that fell due before count as it was then. */
  const sendForms = (seller: Seller, forms: Parameters<typeof accounts.sendForms>[1]) => {
    payments.list(seller);
    accounts.sendForms(seller, forms);
  };

  return (page: PaymentPage, action: string, id: string) => {
    switch (page.at) {
      case 'checkout':
        if (action === 'paid' || action === 'failed' || action === 'pending') {
          payments.pay(page.orderId, action);
        }
        return;
      case 'change': {
        const order = payments.find(page.orderId);
        if (action === 'change' && order?.status === 'ACTIVE' && !order.endedBySeller) {
          payments.keepRenewing(payments.changeNext(order, page.terms), true);
        }
        return;
      }
      case 'portal': {
        const order = payments.list(page.seller, page.payerId).find((one) => one.id === id);
        if (order?.status === 'PAST_DUE') {
          if (action === 'paid') payments.pay(id, 'paid');
          if (action === 'stop') payments.end(order);
        }
        if (order?.status !== 'ACTIVE') return;
        if (action === 'stop' || action === 'keep') payments.keepRenewing(order, action === 'keep');
        if (action === 'failed') payments.failRenewal(order);
        return;
      }
      case 'onboarding':
        if (action === 'begun' || action === 'checked' || action === 'done') {
          sendForms(page.seller, action);
        }
        return;
      case 'dashboard': {
        if (action === 'disconnect') sendForms(page.seller, 'disconnected');
        const isTheirs = payments
          .list(page.seller)
          .some((order) => payments.listRecords(order.id).some((record) => record.id === id));
        if (action === 'refund' && isTheirs) payments.giveBack(id);
      }
    }
  };
}

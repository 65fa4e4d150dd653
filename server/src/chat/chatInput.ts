import type { FastifyRequest } from 'fastify';
import { MAX_GROUP_TITLE_LENGTH } from '@corvanta/shared/src/chat/chatLimits';
import { badInput, readList, readRecord, readText } from '../api/input.ts';
import type { Member } from './members.ts';

const MAX_PAGE = 200;

/** The caller as a member of a conversation, by default of the one that the address names. Others get a 404. */
export type ReadMember = (request: FastifyRequest, conversationId?: string) => Member;

export const bodyOf = (request: FastifyRequest) => readRecord(request.body);

export function readLimit(request: FastifyRequest, usual: number) {
  const limit = Number(readRecord(request.query).limit ?? usual);
  if (!Number.isInteger(limit) || limit < 1) throw badInput('limit', 'must be a whole number from 1');
  return Math.min(limit, MAX_PAGE);
}

export const readFlag = (request: FastifyRequest, name: string) => {
  const value = bodyOf(request)[name];
  if (typeof value !== 'boolean') throw badInput(name, 'must be true or false');
  return value;
};

export const readTitle = (body: Record<string, unknown>) => {
  const title = readText(body, 'title').trim();
  if (title.length > MAX_GROUP_TITLE_LENGTH) throw badInput('title', 'is too long');
  return title;
};

export const readIds = (body: Record<string, unknown>, name: string) =>
  [...new Set(readList(body, name))].map((id) => {
    if (typeof id !== 'string') throw badInput(name, 'must be a list of ids');
    return id;
  });

/*
 * Turns the body of an import request into one plain text. A link wins over the rest: it gives the
 * text of the sample it belongs to or ends in a refusal, and files beside it are not looked at.
 * Without a link, the typed text comes first and the files follow in their order, with a blank
 * line between.
 */
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { PLAN_SAMPLES, type PlanSample } from '../../../../content/plans/plans.table.ts';
import { digestOf } from '../../utils/digestOf.ts';
import { badInput, readList, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { Refusal } from '../../api/refusal.ts';

const FOLDER = new URL('../../../../content/plans/', import.meta.url);
const LONGEST_TEXT = 100_000;
const MOST_FILES = 10;

const readSample = (name: string) => readFileSync(fileURLToPath(new URL(name, FOLDER)));
const textOf = ({ name }: PlanSample) => readSample(`${name}.txt`).toString('utf8');

/**
 * The text of a plan that somebody pasted, linked or photographed. This server opens no links and can't see: it knows
 * the sample plans, and says so of all others.
 */
export function readSource(body: Record<string, unknown>): string {
  const text = readOptionalText(body, 'text') ?? '';
  if (text.length > LONGEST_TEXT) throw badInput('text', 'is too long');
  const url = readOptionalText(body, 'url');
  if (url) {
    // “/plan?x=1” and “/plan/” are both looked up as “/plan”.
    const sample = PLAN_SAMPLES.find((one) => one.url && one.url === url.replace(/[?#].*$|\/$/g, ''));
    if (sample) return textOf(sample);
    throw new Refusal(
      422,
      'This page can’t be read. Copy the plan’s text and paste it here.',
      'unreadable_source',
    );
  }
  const files = readList(body, 'files');
  if (!text && files.length === 0) throw badInput('text', 'is missing');
  if (files.length > MOST_FILES) throw badInput('files', `holds more than ${MOST_FILES}`);
  // People write beside a photo what it doesn't show.
  return [text, ...files.map((file) => readFile(readRecord(file)))].filter(Boolean).join('\n\n');
}

function readFile(file: Record<string, unknown>): string {
  const bytes = Buffer.from(readText(file, 'base64'), 'base64');
  // A longer file is cut here, while typed text of that length is refused.
  if (readText(file, 'contentType').startsWith('text/')) return bytes.toString('utf8').slice(0, LONGEST_TEXT);
  const digest = digestOf(bytes);
  // Digests match only for the very same bytes, so a sample photo that was cropped or saved anew
  // is refused like an unknown one.
  const sample = PLAN_SAMPLES.find((one) => one.file && digestOf(readSample(one.file)) === digest);
  if (sample) return textOf(sample);
  throw new Refusal(
    422,
    'No plan could be read in this picture or document. Type or paste its text instead.',
    'unreadable_source',
  );
}

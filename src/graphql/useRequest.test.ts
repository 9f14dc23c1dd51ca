import { parse } from '@0no-co/graphql.web';
import { act, createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import type { GraphQLClient, GraphQLDocument } from './client';
import { useQuery } from './useRequest';

const SEARCH = parse('query ($text: String) { search(text: $text) }') as GraphQLDocument<string, { text: string }>;

afterEach(() => vi.unstubAllGlobals());

/** A screen that searches for its text and draws nothing, so that an empty page is enough for it. */
function searchScreen() {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('window', { HTMLIFrameElement: class {}, document: {} });
  const root = createRoot({
    nodeType: 1,
    tagName: 'DIV',
    ownerDocument: null,
    addEventListener() {},
  } as unknown as Element);
  const asked: Record<string, (answer: string) => void> = {};
  const client = {
    request: (_: unknown, { text }: { text: string }) =>
      new Promise((answer) => Object.assign(asked, { [text]: answer })),
  } as GraphQLClient;
  const shown = new Set<string>();
  const told = vi.fn();

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each test, not while drawing
  function Screen({ text, skip }: { text: string; skip: boolean }) {
    const { data, loading } = useQuery(SEARCH, { client, variables: { text }, skip, onCompleted: told });
    shown.add(`${text}: ${data ?? (loading ? 'loading' : 'nothing')}`);
    return null;
  }
  return {
    shown,
    told,
    asked,
    type: (text: string, skip = false) => act(async () => root.render(createElement(Screen, { text, skip }))),
    answer: (text: string) => act(async () => asked[text]!(`found ${text}`)),
  };
}

test('answers for former variables are never shown or told as those of new ones', async () => {
  const { type, answer, shown, told } = searchScreen();
  await type('rice');
  await answer('rice');
  await type('tea');
  await type('soap');
  await answer('tea');
  await answer('soap');

  expect([...shown]).toEqual([
    'rice: loading',
    'rice: found rice',
    'tea: loading',
    'soap: loading',
    'soap: found soap',
  ]);
  expect(told.mock.calls.map(([found]) => found)).toEqual(['found rice', 'found soap']);
});

test('a skipped query sends nothing, and does not seem to load', async () => {
  const { type, shown, asked } = searchScreen();
  await type('rice', true);
  expect([[...shown], asked]).toEqual([['rice: nothing'], {}]);
});

import { afterEach, beforeEach, expect, test } from 'vitest';
import { ask } from './ask.ts';
import { type Sandbox, startSandbox } from './server.ts';
import { type Person, personByMobile, signIn } from './world/people.ts';

const SET_CODE =
  'mutation ($input: ConsumerSetReferralCodeInput!) { consumerSetReferralCode(input: $input) { message } }';

let sandbox: Sandbox;
let maria: Person;
let token: string;
beforeEach(async () => {
  sandbox = await startSandbox();
  maria = personByMobile(sandbox.world, '+639171234567')!;
  token = signIn(sandbox.world, maria);
});
afterEach(() => sandbox.close());

const setCode = (referralCode = 'KAZARVIK') => ask(sandbox, '/main/graphql', SET_CODE, { referralCode }, token);

test('a refusal stands in a plain answer, its fields side by side', async () => {
  expect(await setCode('nobody')).toEqual({
    data: null,
    errors: [
      {
        message: 'Invalid referral code.',
        code: 'BAD_USER_INPUT',
        payload: null,
        errorFields: null,
        path: ['consumerSetReferralCode'],
      },
    ],
  });
  const unknown = await ask(sandbox, '/main/graphql/', '{ getAdvertisements { price } }', undefined, token);
  expect(unknown.errors![0]!.code).toBe('GRAPHQL_VALIDATION_FAILED');
  const stranger = await ask(sandbox, '/main/graphql', '{ getAdvertisements { id } }');
  expect(stranger.errors![0]!.code).toBe('AUTHENTICATION_ERROR');
});

test('the next call of an operation can fail in every way that a network can', async () => {
  sandbox.next('consumerSetReferralCode', { error: { message: 'Not now', code: 'INTERNAL_SERVER_ERROR' } });
  expect((await setCode()).errors).toMatchObject([{ message: 'Not now', code: 'INTERNAL_SERVER_ERROR' }]);

  sandbox.next('consumerSetReferralCode', 'lose');
  await expect(setCode()).rejects.toThrow();
  expect(maria.consumer.referralCode).toBeNull();

  sandbox.next('consumerSetReferralCode', 'drop');
  await expect(setCode()).rejects.toThrow();
  expect(maria.consumer.referralCode).toBe('KAZARVIK');

  sandbox.online = false;
  await expect(setCode()).rejects.toThrow();
  sandbox.online = true;
  expect((await setCode()).data!.consumerSetReferralCode.message).toBe('Referral code saved.');
  expect(sandbox.requests.map(({ operation }) => operation)).toEqual(Array(4).fill('consumerSetReferralCode'));
});

test('a picture sent as a file is kept and shown', async () => {
  const query =
    'mutation ($input: patchPersonProfilePictureInput) { patchPersonProfilePicture(input: $input) { avatar } }';
  const send = async (type: string) => {
    const form = new FormData();
    const variables = { input: { zarUserId: maria.personId, file: null } };
    form.append('operations', JSON.stringify({ query, variables }));
    form.append('map', JSON.stringify({ 0: ['variables.input.file'] }));
    form.append('0', new Blob(['picture'], { type }), 'document.jpg');
    const headers = { authorization: `Bearer ${token}` };
    const response = await fetch(`${sandbox.url}/main/graphql`, { method: 'POST', headers, body: form });
    return (await response.json()) as Awaited<ReturnType<typeof ask>>;
  };
  const { avatar } = (await send('image/jpeg')).data!.patchPersonProfilePicture;
  const shown = await fetch(avatar);
  expect([shown.headers.get('content-type'), await shown.text()]).toEqual(['image/jpeg', 'picture']);
  expect((await send('text/html')).errors![0]!.message).toBe('Please choose a picture.');
});

test('every picture and page that the services name is there', async () => {
  const questions = [
    ['/main/auth/graphql', '{ getGlobalSettings { settingKey keyValue } }'],
    ['/main/graphql', '{ getAdvertisements { squareImage rectangleImage } getAnnouncements { thumbnail image } }'],
    ['/main/graphql', '{ getAnnouncements(filter: { appFlavor: "D" }) { thumbnail image } }'],
    ['/main/auth/graphql', `{ getUserSession(input: { userId: "${maria.id}" }) { user { person { avatar } } } }`],
  ] as const;
  const answers = await Promise.all(questions.map(([path, query]) => ask(sandbox, path, query, undefined, token)));
  const addresses = JSON.stringify(answers).match(/http:[^"]+\/(pictures|pages)\/[^"]+/g)!;
  const missing = [];
  for (const address of new Set(addresses)) if (!(await fetch(address)).ok) missing.push(address);
  expect(missing).toEqual([]);
});

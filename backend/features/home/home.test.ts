import { sendGraphqlRequest as askWorld, logIn, origin } from '../../jest/sendGraphqlRequest';
import { createTestWorld, type TestWorld } from '../../testing';

let world: TestWorld;
let token = '';

const ask = async (query: string) => {
  return (await askWorld(world, query, { token })).data;
};

beforeAll(async () => {
  world = await createTestWorld(origin);
  token = await logIn(world);
});

const readDay = async (dateTime: string) => {
  const { user, dailyQuote } = await ask(`{
    user {
      focusAreaSelection { id }
      dailySelection(userLocalDateTime: "${dateTime}") {
        beforeWork { id } duringWork { id } afterWork { id }
      }
    }
    dailyQuote(userLocalDateTime: "${dateTime}") { quote { id content focusArea { title } } }
  }`);
  const parts: { id: string }[][] = Object.values(user.dailySelection);
  expect(parts.map(({ length }) => length)).toEqual([3, 3, 3]);
  return { focusArea: user.focusAreaSelection, tools: parts.flat().map(({ id }) => id), quote: dailyQuote.quote };
};

test('changes the user’s daily selection of tools at midnight UTC', async () => {
  const { getAllFocusAreas } = await ask('{ getAllFocusAreas { items { id title } } }');
  expect(getAllFocusAreas.items).toHaveLength(8);
  const days = [await readDay('2026-12-23T23:59:59.000Z')];
  expect(days[0]?.focusArea).toBeNull();
  for (const { id } of getAllFocusAreas.items) {
    await ask(`mutation { setUserFocusArea(input: { focusAreaId: "${id}" }) { success } }`);
    const [morning, night, next] = [
      await readDay('2026-12-23T00:00:00.000Z'),
      await readDay('2026-12-23T23:59:59.000Z'),
      await readDay('2026-12-24T00:00:00.000Z'),
    ];
    expect(night).toEqual(morning);
    expect(next.quote).not.toEqual(night.quote);
    expect(next.tools.filter((tool, index) => tool === night.tools[index])).toEqual([]);
    days.push(night);
  }
  expect(new Set(days.map(({ tools }) => tools.join())).size).toBe(9);
});

test('keeps the user’s focus area if the newly selected focus area doesn’t exist', async () => {
  const choose = (id: string) =>
    ask(`mutation { setUserFocusArea(input: { focusAreaId: "${id}" }) { success focusArea { id } } }`);
  const focusArea = { id: 'focus-sleep' };
  expect(await choose('focus-sleep')).toEqual({ setUserFocusArea: { success: true, focusArea } });
  expect(await choose('focus-nothing')).toEqual({ setUserFocusArea: { success: false, focusArea } });
});

import type { Practitioner } from './practitioners';
import { practitioners } from './profiles';

/** 300 for the United Kingdom, each with a name of their own. */
export const createManyPractitioners = () => {
  const few = practitioners.filter(({ country }) => country === 'United Kingdom');
  return Array.from({ length: 300 }, (_, index): Practitioner => {
    const round = Math.floor(index / few.length);
    const practitioner = few[index % few.length]!;
    return {
      ...practitioner,
      id: `${practitioner.id}-${round}`,
      lastName: few[(index + round) % few.length]!.lastName,
      // The same file, but an address of its own.
      portrait: practitioner.portrait && `${round}/${practitioner.portrait}`,
    };
  });
};

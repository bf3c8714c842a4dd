import type { Practitioner } from './practitioners';
import { practitioners } from './profiles';

/** Creates 300 practitioners in the United Kingdom, each with a different name. */
export const createManyPractitioners = () => {
  const originals = practitioners.filter(({ country }) => country === 'United Kingdom');
  return Array.from({ length: 300 }, (_, index): Practitioner => {
    const copyNumber = Math.floor(index / originals.length);
    const practitioner = originals[index % originals.length]!;
    return {
      ...practitioner,
      id: `${practitioner.id}-${copyNumber}`,
      lastName: originals[(index + copyNumber) % originals.length]!.lastName,
      // Each copy has its own picture URL. Otherwise browsers would reuse cached pictures in performance tests.
      portrait: practitioner.portrait && `${copyNumber}/${practitioner.portrait}`,
    };
  });
};

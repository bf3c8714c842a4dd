import { InMemoryCache } from '@apollo/client';

/** Tells of every change, so that the stored copy can follow. */
class ObservedCache extends InMemoryCache {
  onChange: (() => void) | undefined;

  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    super.broadcastWatches(...options);
    this.onChange?.();
  }
}

export const cache = new ObservedCache({
  typePolicies: {
    // Partial writes add to what is there: setting one of its fields must not clear the others.
    AppState: { merge: true },
    GroupAttributes: { merge: true },
    Subdomain: { keyFields: ['groupId'], merge: true },
    User: { merge: true },
  },
});

/** What the coach says, as it's read along. */
export interface Captions {
  /** Of the caption. */
  number: number;
  chunks: readonly string[];
  /** The next words begin a new caption. */
  isOver: boolean;
  isQiroSpeaking: boolean;
}

export const noCaptions: Captions = { number: 0, chunks: [], isOver: false, isQiroSpeaking: false };

/** More words, after the coach has told that it's finished, don't make it a speaker again. A new caption does. */
export const addChunk = ({ number, chunks, isOver, isQiroSpeaking }: Captions, chunk: string): Captions => {
  const isNew = isOver || chunks.length === 0;
  return {
    number: isNew ? number + 1 : number,
    chunks: isNew ? [chunk] : [...chunks, chunk],
    isOver: false,
    isQiroSpeaking: isNew || isQiroSpeaking,
  };
};

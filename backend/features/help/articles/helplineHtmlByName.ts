const call = (number: string) => `<a href="tel:${number.replaceAll(' ', '')}">${number}</a>`;

/** Invented helplines, with phone numbers that are reserved for fiction. */
export const helplineHtmlByName = {
  lanternside: `Lanternside, ${call('0808 157 0110')}`,
  doveswick: `Doveswick House, ${call('0808 157 0120')}`,
  afterfell: `Afterfell, ${call('0808 157 0130')}`,
  kinwick: `Kinwick, ${call('0808 157 0150')}`,
  pennywren: `Pennywren, ${call('0808 157 0160')}`,
};

/** A link in its parts. Of the app's own scheme the host is what follows the slashes: "coach" in "tevoli://coach". */
export const parseLink = (link: string) => {
  const [, scheme = '', host = '', pathname = '', search = ''] =
    /^(?:([a-z][\w+.-]*):\/\/([^/?#]*))?([^?#]*)(?:\?([^#]*))?/i.exec(link) ?? [];
  return { scheme: scheme.toLowerCase(), host: host.toLowerCase(), pathname, search: search && `?${search}` };
};

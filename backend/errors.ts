/** A refusal that clients know. They look for the code in the message or in the name, so it stands in both. */
export class ServiceError extends Error {
  constructor(code: string) {
    super(code);
    this.name = code;
  }
}

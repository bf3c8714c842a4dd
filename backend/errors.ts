/**
 * An error with a code that clients recognise. Some clients check the error's name and others its message, so both
 * contain the code.
 */
export class ServiceError extends Error {
  constructor(code: string) {
    super(code);
    this.name = code;
  }
}

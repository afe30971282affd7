const wrap = (n: bigint) => BigInt.asUintN(64, n);

/**
 * A multiply-with-carry generator: one seed gives the same numbers on every device. Its state of
 * 64 bits is kept in two halves: numbers are twice as fast as bigints.
 */
export class SeededRandom {
  /** The last output. */
  private low: number;
  private carry: number;

  constructor(seed: number) {
    let n = wrap(BigInt(seed));
    n = wrap(~n + (n << 21n));
    n ^= n >> 24n;
    n = wrap(n * 265n);
    n ^= n >> 14n;
    n = wrap(n * 21n);
    n ^= n >> 28n;
    n = wrap(n + (n << 31n)) || 0x5a17n;
    this.low = Number(n % 2n ** 32n);
    this.carry = Number(n >> 32n);
    for (let i = 0; i < 4; i++) this.next();
  }

  /** Multiplies by 0xffffda61, which is 2 ** 32 - 9631, and adds the carry. */
  private next(): number {
    const rest = this.carry - this.low * 9631;
    this.carry = this.low + Math.floor(rest / 2 ** 32);
    this.low = rest >>> 0;
    return this.low;
  }

  /** A whole number from 0 to max - 1. */
  nextInt(max: number): number {
    if (!(max >= 1 && max <= 2 ** 32)) throw new RangeError('Must be positive and <= 2^32');
    for (;;) {
      const output = this.next();
      const result = output % max;
      // Outputs from the last, incomplete run of max would favour small results.
      if (output - result + max <= 2 ** 32) return result;
    }
  }

  /** At least 0 and below 1. */
  nextDouble(): number {
    return (this.nextInt(2 ** 26) * 2 ** 27 + this.nextInt(2 ** 27)) / 2 ** 53;
  }
}

export function shuffleWith<T>(list: T[], random: SeededRandom): void {
  for (let n = list.length; n > 1; n--) {
    const at = random.nextInt(n);
    const last = list[n - 1];
    list[n - 1] = list[at];
    list[at] = last;
  }
}
